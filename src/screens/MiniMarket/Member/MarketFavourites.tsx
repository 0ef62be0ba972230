import { miniMarketApi } from '#/api/miniMarketApi';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SignInGate } from '#/components/frames/SignInGate';
import { ProductGrid } from '#/components/market/ProductGrid';
import { useAppSelector } from '#/hooks/useAppStore';
import { useFreshList, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { isSignedIn } from '#/store/selectors';
import { expectCode } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';

/** As a tab of the market, where guests come, too. */
export const FavouritesTab = () =>
  useAppSelector(isSignedIn) ? (
    <MarketFavourites back={false} />
  ) : (
    <SignInGate tx="Favourites" what="your favourites" marker="wishList" market />
  );

/** The products that the member has marked. */
export function MarketFavourites({ back }: { back?: false }) {
  const translate = useText();
  const list = usePagedList(async (page) =>
    pageOf(expectCode(await miniMarketApi.favoriteProductList({ page, limit: 12 }), 1302), page),
  );
  // A mark is taken away on the page of the product.
  useFreshList(list);

  return (
    <Screen
      tone="market"
      header={<Header band="none" tx="Favourites" back={back} />}
      scroll={false}
      padded={false}
    >
      <ProductGrid
        list={list}
        empty="NoFavouriteProducts"
        emptyText={translate('NoFavouriteProductsText')}
      />
    </Screen>
  );
}
