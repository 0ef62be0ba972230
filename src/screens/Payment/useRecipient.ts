import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { useChosenLine } from '#/components/fields/LineChoice';
import type { Handed } from './SegmentScreen';

/**
 * For whom something is bought: one of these lines of the person, or any other number. Until the person
 * has chosen, it is for them where they have such a line, or as `startsForMe` says.
 */
export function useRecipient(
  { msisdn = '' }: Handed,
  lines: SubscriberLine[],
  startsForMe?: boolean,
) {
  const [side, setSide] = useState<'me' | 'other' | undefined>(msisdn ? 'other' : undefined);
  const [number, setNumber] = useState(msisdn);
  const [picked, setPicked] = useState<SubscriberLine['msisdn']>();
  return {
    forMe: side ? side === 'me' : (startsForMe ?? lines.length > 0),
    line: useChosenLine(lines, picked),
    number,
    setForMe: (forMe: boolean) => setSide(forMe ? 'me' : 'other'),
    pick: (line: SubscriberLine) => setPicked(line.msisdn),
    type(digits: string) {
      setSide('other'); // and there it stays when the person's lines come in late
      setNumber(digits);
    },
  };
}
