import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import type { LineProfileEntry } from '#/api/dashboardApi';
import { useAppDispatch, useAppSelector } from '#/hooks/store';
import { getDashboardSubscriberProfileRequest } from '#/store/actions';
import { selectLine } from '#/store/lines';
import { sameNumber } from '#/utils/values';

const mostCards = 10;

/** The line whose card is in view. The other self-care screens act on it, and it is read anew. */
export function useLineInView(profiles: LineProfileEntry[]) {
  const dispatch = useAppDispatch();
  const focused = useIsFocused();
  // It begins with the line whose card on the home led here.
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  const [chosen, setChosen] = useState(selected);

  const entries = profiles.slice(0, mostCards);
  // A refresh may put the cards in another order; the line in view stays the same.
  const found = entries.findIndex(({ data }) => sameNumber(data?.msisdn, chosen));
  const index = Math.max(0, found);
  const entry = entries[index];

  useEffect(() => {
    if (focused) selectLine(entry);
  }, [focused, entry]);

  const snap = (next: number) => {
    const msisdn = entries[next]?.data?.msisdn;
    setChosen(msisdn);
    dispatch(getDashboardSubscriberProfileRequest({ msisdn }));
  };

  return { entries, index, record: entry?.data ?? undefined, snap };
}
