import { useState } from 'react';

import type { MarketUser } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { useAppSelector } from '#/hooks/useAppStore';
import { useMoment } from '#/hooks/useMoment';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { currentUser, isSignedIn } from '#/store/selectors';
import { madeAtMarket } from '#/utils/answers';

/**
 * Returns the user's mail address at the market, and whether the product is one of their favourites. `notice` is set
 * for a moment after a change.
 */
export function useMarketUser(slug: string) {
  const signedIn = useAppSelector(isSignedIn);
  const person = useAppSelector(currentUser);
  const [user, setUser] = useState<MarketUser>();
  const [notice, say] = useMoment<'ProductAddedFavouriteList' | 'ProductRemovedFavouriteList'>(
    3000,
  );

  const read = async () => {
    if (!signedIn) return;
    const answer = await miniMarketApi.getUserDetails({ user: '' }).catch(() => undefined);
    if (answer?.user) setUser(answer.user);
  };
  useOnFocus(() => void read());

  const favourites = user?.favoritesProducts ?? [];
  const marked = signedIn && favourites.includes(slug);

  const [toggle, changing] = useTask(
    async () => {
      const send = marked ? miniMarketApi.removeFavoriteProduct : miniMarketApi.addFavoriteProduct;
      // The second code means that nothing had to change, which is what the user wants.
      const codes = marked ? [1077, 1226] : [1074, 1220];
      await madeAtMarket(send({ productId: slug }), ...codes);
      const others = favourites.filter((one) => one !== slug);
      setUser({ ...user, favoritesProducts: marked ? others : [...others, slug] });
      say(marked ? 'ProductRemovedFavouriteList' : 'ProductAddedFavouriteList');
    },
    { reload: read },
  );

  return { email: user?.email ?? person?.email ?? '', marked, toggle, changing, notice };
}
