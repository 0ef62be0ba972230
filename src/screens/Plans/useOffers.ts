import { useListDialog, usePagedList } from '#/hooks/usePagedList';

/**
 * Loads several lists and returns them as one. A failure is shown at once, because the screen offers nothing
 * else. The user can still choose from the lists that have loaded. `exit` replaces "Back" in that dialog.
 */
export function useOffers<Offer>(reads: readonly (() => Promise<Offer[]>)[], exit?: string) {
  const list = usePagedList(async () => {
    const answers = await Promise.allSettled(reads.map((read) => read()));
    return {
      rows: answers.flatMap((answer) => (answer.status === 'fulfilled' ? answer.value : [])),
      more: false,
      failure: answers.find((answer) => answer.status === 'rejected')?.reason as unknown,
    };
  });
  useListDialog(list, undefined, exit);
  return list;
}
