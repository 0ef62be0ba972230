import { useRef, useState } from 'react';

import type { ApiAnswer } from '#/api/client';
import type { SubscriberLine } from '#/api/dashboardApi';
import { usePayment } from '#/hooks/payments/usePayment';
import { directly } from '#/hooks/payments/ways';
import { useOnChange } from '#/hooks/useOnChange';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { readRoaming, type RoamingPlan } from './roamingPlan';

interface Change {
  /** The question to confirm first. */
  title: TextKey;
  text: TextKey;
  send: (line: { msisdn: string }) => Promise<ApiAnswer>;
  success?: TextKey;
}

/** Returns a line's data abroad as last read, and a function that changes it. */
export function useRoaming(line: SubscriberLine) {
  const translate = useText();
  const [plan, setPlan] = useState<RoamingPlan>();
  const [failed, setFailed] = useState(false);
  const turn = useRef(0);

  /** Resolves to false when the service has not answered. `plan` then stays as it was. */
  const read = async () => {
    const mine = ++turn.current;
    const answer = await readRoaming(line).catch(() => undefined);
    if (mine === turn.current) {
      if (answer) setPlan(answer);
      setFailed(!answer);
    }
    return !!answer;
  };
  useOnChange(line, () => void read());

  const [retry, retrying] = useTask(
    async () => {
      if (!(await read())) throw new Refusal(translate('NetworkError'));
    },
    { reads: true },
  );

  /** A change may have been made, so the old state must not show as if it were true. */
  const forget = () => setPlan(undefined);
  const { pay, paying } = usePayment({ clear: (isPaid) => isPaid || forget(), reload: read });
  const change = async ({ title, text, send, success }: Change) => {
    const pressed = await ask({
      title: translate(title),
      text: translate(text, { data: '500', amount: '38' }),
      buttons: [translate('Yes'), translate('No')],
    });
    if (pressed !== 0) return;

    const { msisdn } = line;
    let isRead = Promise.resolve(false);
    await pay({
      by: directly(() => send({ msisdn })),
      lines: [msisdn],
      success() {
        forget();
        isRead = read();
        return success && translate(success);
      },
      async after() {
        if (!(await isRead)) throw new Refusal(translate('RoamingNotRead'));
      },
    });
  };

  return { plan, retry: failed && !plan ? retry : undefined, change, busy: paying || retrying };
}
