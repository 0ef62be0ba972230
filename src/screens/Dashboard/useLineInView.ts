import { useEffect, useState } from 'react';

import type { LineProfileEntry } from '#/api/dashboardApi';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useInFront } from '#/hooks/useInFront';
import { getDashboardSubscriberProfileRequest } from '#/store/actions';
import { selectLine } from '#/store/lines';
import { sameNumber } from '#/utils/values';

const mostCards = 10;

/** The first ten lines; where the one that led here is not among them, it takes the last place. */
export function shownLines(profiles: LineProfileEntry[], opened: unknown) {
  const at = profiles.findIndex(({ data }) => sameNumber(data?.msisdn, opened));
  if (at < mostCards) return profiles.slice(0, mostCards);
  return [...profiles.slice(0, mostCards - 1), profiles[at]!];
}

/** The line whose card is in view. The other self-care screens act on it, and it is read anew. */
export function useLineInView(profiles: LineProfileEntry[]) {
  const dispatch = useAppDispatch();
  const focused = useInFront();
  // It begins with the line whose card on the home led here.
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  const [opened] = useState(selected);
  const [chosen, setChosen] = useState(opened);

  const entries = shownLines(profiles, opened);
  // A refresh may put the cards in another order; the line in view stays the same.
  const found = entries.findIndex(({ data }) => sameNumber(data?.msisdn, chosen));
  const index = Math.max(0, found);
  const entry = entries[index];

  useEffect(() => {
    // Without a card, a line of a family plan stays selected.
    if (focused && entry) selectLine(entry);
  }, [focused, entry]);

  const snap = (next: number) => {
    const msisdn = entries[next]?.data?.msisdn;
    setChosen(msisdn);
    dispatch(getDashboardSubscriberProfileRequest({ msisdn }));
  };

  return { entries, index, record: entry?.data ?? undefined, snap };
}
