import type { FavouriteNumber } from '#/api/lineApi';
import { readFavourites } from '#/store/favourites';
import { useFreshList, usePagedList } from './usePagedList';

/** The user's favourite numbers, read each time the screen comes to the front. */
export function useFavourites() {
  const list = usePagedList<FavouriteNumber>(async () => ({
    rows: await readFavourites(),
    more: false,
  }));
  useFreshList(list);
  return list;
}
