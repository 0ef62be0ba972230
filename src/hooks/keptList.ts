import { Refusal } from '#/utils/answers';
import type { usePagedList } from './usePagedList';

/** Rows from the store, in the form that `PagedList` draws. */
export function keptList<Row>(
  rows: Row[],
  read: () => Promise<void>,
  { loaded = true, failure }: { loaded?: boolean; failure?: string | null } = {},
): ReturnType<typeof usePagedList<Row>> {
  return {
    rows,
    loaded,
    ended: true,
    failed: !!failure,
    failure: failure ? new Refusal(failure) : undefined,
    busy: false,
    loadMore: async () => {},
    retry: read,
    restart: read,
  };
}
