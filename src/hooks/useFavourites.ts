import { type FavouriteNumber, lineApi } from '#/api/lineApi';
import { refusalText } from '#/utils/messages';
import { isYes } from '#/utils/values';
import { useFreshList, usePagedList } from './usePagedList';
import { Refusal } from './useTask';

/** The person's favourite numbers, read each time the screen comes to the front. */
export function useFavourites() {
  const list = usePagedList<FavouriteNumber>(async () => {
    const answer = await lineApi.getSubline();
    if (!isYes(answer.status) && answer.message !== 'No subline found') {
      throw new Refusal(refusalText(answer));
    }
    return { rows: [answer.data?.GetSublinesResult?.SUBLINES ?? []].flat(), more: false };
  });
  useFreshList(list);
  return list;
}
