import { useListDialog, usePagedList } from '#/hooks/usePagedList';

/**
 * Lists that come whole, as one; without them the screen has nothing to offer, so that a failure is told at
 * once. What has come can be chosen all the same.
 */
export function useOffers<Offer>(reads: readonly (() => Promise<Offer[]>)[]) {
  const list = usePagedList(async () => {
    const answers = await Promise.allSettled(reads.map((read) => read()));
    return {
      rows: answers.flatMap((answer) => (answer.status === 'fulfilled' ? answer.value : [])),
      more: false,
      failure: answers.find((answer) => answer.status === 'rejected')?.reason as unknown,
    };
  });
  useListDialog(list);
  return list;
}
