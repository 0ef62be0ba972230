import { useListDialog, usePagedList } from '#/hooks/usePagedList';

/** A list that comes whole, and without which the screen has nothing to offer: its failure is told at once. */
export function useOffers<Offer>(load: () => Promise<Offer[]>, leave?: () => void) {
  const list = usePagedList(async () => ({ rows: await load(), more: false }));
  useListDialog(list, leave);
  return list;
}
