import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { useChosenLine } from '#/components/fields/LineChoice';
import type { Handed } from './SegmentScreen';

/**
 * Who gets a purchase: one of the user's `lines`, or another number, which `handed` may bring along. Until the
 * user has chosen, it is an own line if `lines` has one. `startsForMe` overrides that.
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
      setSide('other'); // stays so when the user's lines are loaded later
      setNumber(digits);
    },
  };
}
