import { useRef, useState } from 'react';

import type { ApiAnswer } from '#/api/client';
import type { SubscriberLine } from '#/api/dashboardApi';
import { confirmed } from '#/hooks/confirmed';
import { alone } from '#/hooks/onePayment';
import { useOnChange } from '#/hooks/useOnChange';
import { usePurchase } from '#/hooks/usePurchase';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { refreshLines } from '#/store/lines';
import { accepted, Refusal } from '#/utils/answers';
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
  const tell = useSuccess();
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

  const [retry, retrying] = useTask(async () => {
    if (!(await read())) throw new Refusal(translate('NetworkError'));
  });

  const [change, changing] = usePurchase(async ({ title, text, send, success }: Change) => {
    const pressed = await ask({
      title: translate(title),
      text: translate(text, { data: '500', amount: '38' }),
      buttons: [translate('Yes'), translate('No')],
    });
    if (pressed !== 0) return;

    const readAll = () => {
      void refreshLines();
      return read();
    };
    const answer = await alone(() => confirmed(send({ msisdn: String(line.msisdn) }), readAll));
    const known = readAll();
    accepted(answer);
    if (success) await tell(success);
    if (!(await known)) throw new Refusal(translate('RoamingNotRead'));
  });

  return { plan, retry: failed && !plan ? retry : undefined, change, busy: changing || retrying };
}
