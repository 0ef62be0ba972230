import { useEffect, useState } from 'react';

import type { LineProfileEntry } from '#/api/dashboardApi';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useInFront } from '#/hooks/useInFront';
import { getDashboardSubscriberProfileRequest } from '#/store/actions';
import { selectLine } from '#/store/lines';
import { sameNumber } from '#/utils/values';

const mostCards = 10;

/** Returns the first ten lines. If the line that the user has opened isn't among them, it takes the last place. */
export function shownLines(profiles: LineProfileEntry[], opened: unknown) {
  const at = profiles.findIndex(({ data }) => sameNumber(data?.msisdn, opened));
  if (at < mostCards) return profiles.slice(0, mostCards);
  return [...profiles.slice(0, mostCards - 1), profiles[at]!];
}

/**
 * Returns the line whose card is in view, and selects this line for the other self-care screens. A line is read
 * again when the user moves to its card.
 */
export function useLineInView(profiles: LineProfileEntry[]) {
  const dispatch = useAppDispatch();
  const focused = useInFront();
  // The first card in view is that of the line that the user has opened on the home screen.
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  const [opened] = useState(selected);
  const [chosen, setChosen] = useState(opened);

  const entries = shownLines(profiles, opened);
  // A refresh may put the cards in another order; the line in view stays the same.
  const found = entries.findIndex(({ data }) => sameNumber(data?.msisdn, chosen));
  const index = Math.max(0, found);
  const entry = entries[index];

  useEffect(() => {
    // If there is no card, the selection stays: it may be a line of a family plan.
    if (focused && entry) selectLine(entry);
  }, [focused, entry]);

  const snap = (next: number) => {
    const msisdn = entries[next]?.data?.msisdn;
    setChosen(msisdn);
    dispatch(getDashboardSubscriberProfileRequest({ msisdn }));
  };

  return { entries, index, record: entry?.data ?? undefined, snap };
}
