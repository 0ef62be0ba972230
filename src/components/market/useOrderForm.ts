import type { ApiAnswer } from '#/api/client';
import { confirmed } from '#/hooks/confirmed';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { expectCode } from '#/utils/answers';
import { confirm } from '#/utils/dialog';

interface Form {
  /** Asked before the form is sent. */
  question: TextKey;
  send: () => Promise<ApiAnswer>;
  code: number;
  success: TextKey;
  onClose: () => void;
  readAgain?: () => unknown;
}

/** Sends a buyer's form about an order. The form stays open with all its texts until the market has confirmed it. */
export function useOrderForm({ question, send, code, success, onClose, readAgain }: Form) {
  const translate = useText();
  const succeed = useSuccess();
  const [post, posting] = useTask(
    async () => {
      expectCode(await confirmed(send(), readAgain ?? (() => {})), code);
      onClose();
      await succeed(success, 'Back');
    },
    { onFailure: 'retry' },
  );
  const submit = async () => {
    if (await confirm({ text: translate(question) })) await post();
  };
  return [submit, posting] as const;
}
