import { useListDialog, usePagedList } from '#/hooks/usePagedList';

/**
 * A list that comes whole, and without which the screen has nothing to offer: its failure is told at
 * once. It begins again when it is `about` something else.
 */
export function useOffers<Offer>(load: () => Promise<Offer[]>, about?: string) {
  const list = usePagedList(async () => ({ rows: await load(), more: false }), about);
  useListDialog(list);
  return list;
}
