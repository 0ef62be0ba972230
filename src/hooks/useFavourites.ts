import { type FavouriteNumber, lineApi } from '#/api/lineApi';
import { accepted } from '#/utils/answers';
import { isYes } from '#/utils/values';
import { useFreshList, usePagedList } from './usePagedList';

/** The person's favourite numbers, read each time the screen comes to the front. */
export function useFavourites() {
  const list = usePagedList<FavouriteNumber>(async () => {
    const answer = await lineApi.getSubline();
    accepted(answer, isYes(answer.status) || answer.message === 'No subline found');
    return { rows: [answer.data?.GetSublinesResult?.SUBLINES ?? []].flat(), more: false };
  });
  useFreshList(list);
  return list;
}
