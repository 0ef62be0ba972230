import type { ApiAnswer } from '#/api/client';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { madeAtMarket } from '#/utils/answers';
import { confirm } from '#/utils/dialog';

interface Form {
  /** Asked before the form is sent. */
  question: TextKey;
  send: () => Promise<ApiAnswer>;
  code: number;
  success: TextKey;
  onClose: () => void;
  /** Reads the orders again, which tell whether the form can still be sent. */
  reload?: () => Promise<unknown>;
}

/** Sends a buyer's form about an order. The form stays open with all its texts until the market has confirmed it. */
export function useOrderForm({ question, send, code, success, onClose, reload }: Form) {
  const translate = useText();
  const succeed = useSuccess();
  const [post, posting] = useTask(
    async () => {
      await madeAtMarket(send(), code);
      onClose();
      await Promise.all([reload?.(), succeed(success, 'Back')]);
    },
    { reload },
  );
  const submit = async () => {
    if (await confirm({ text: translate(question) })) await post();
  };
  return [submit, posting] as const;
}
