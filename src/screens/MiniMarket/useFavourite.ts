import { useState } from 'react';

import { miniMarketApi } from '#/api/miniMarketApi';
import { confirmed } from '#/hooks/confirmed';
import { expectCode } from '#/hooks/granted';
import { useAppSelector } from '#/hooks/store';
import { useMoment } from '#/hooks/useMoment';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { isSignedIn } from '#/store/selectors';

/** Whether the person has marked a product, and the way to change that; `notice` says that it is done. */
export function useFavourite(slug: string) {
  const signedIn = useAppSelector(isSignedIn);
  const [marked, setMarked] = useState(false);
  const [notice, say] = useMoment<'ProductAddedFavouriteList' | 'ProductRemovedFavouriteList'>(
    3000,
  );

  const read = async () => {
    if (!signedIn) return setMarked(false);
    const { user } = await miniMarketApi.getUserDetails({ user: '' });
    setMarked(!!user?.favoritesProducts?.includes(slug));
  };
  useOnFocus(() => void read().catch(() => {}));

  const [toggle, changing] = useTask(async () => {
    const request = { productId: slug };
    // A mark that is there already, or gone already, is what the person wants.
    if (marked) {
      expectCode(await confirmed(miniMarketApi.removeFavoriteProduct(request), read), 1077, 1226);
    } else {
      expectCode(await confirmed(miniMarketApi.addFavoriteProduct(request), read), 1074, 1220);
    }
    setMarked(!marked);
    say(marked ? 'ProductRemovedFavouriteList' : 'ProductAddedFavouriteList');
  });

  return { marked, toggle, changing, notice };
}
