import type { ApiAnswer } from '#/api/client';
import { confirmed } from '#/hooks/confirmed';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { expectCode, orFound } from '#/utils/answers';
import { confirm } from '#/utils/dialog';

interface Form {
  /** Asked before the form is sent. */
  question: TextKey;
  send: () => Promise<ApiAnswer>;
  code: number;
  success: TextKey;
  onClose: () => void;
  /** Looks for the form at the market, in case only its answer is lost. */
  find?: () => Promise<unknown>;
  /** Reads the orders again when the form has arrived, so that it can't be sent twice. */
  reload?: () => Promise<unknown>;
}

/** Sends a buyer's form about an order. The form stays open with all its texts until the market has confirmed it. */
export function useOrderForm({ question, send, code, success, onClose, find, reload }: Form) {
  const translate = useText();
  const succeed = useSuccess();
  const [post, posting] = useTask(async () => {
    const arrive = async () => expectCode(await confirmed(send(), () => {}), code);
    await (find ? orFound(arrive, find) : arrive());
    onClose();
    await Promise.all([reload?.(), succeed(success, 'Back')]);
  });
  const submit = async () => {
    if (await confirm({ text: translate(question) })) await post();
  };
  return [submit, posting] as const;
}
