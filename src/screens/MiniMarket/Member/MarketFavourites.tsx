import { miniMarketApi } from '#/api/miniMarketApi';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SignInGate } from '#/components/frames/SignInGate';
import { ProductGrid } from '#/components/market/ProductGrid';
import { useAppSelector } from '#/hooks/useAppStore';
import { useFreshList, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { isSignedIn } from '#/store/selectors';
import { grantedAtMarket } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';

/** The favourites as a tab of the market. Guests are asked to sign in there. */
export const FavouritesTab = () =>
  useAppSelector(isSignedIn) ? (
    <MarketFavourites back={false} />
  ) : (
    <SignInGate tx="Favourites" what="your favourites" marker="wishList" market />
  );

/** The member's favourite products. */
export function MarketFavourites({ back }: { back?: false }) {
  const translate = useText();
  const list = usePagedList(async (page, size = 0) => {
    const request = { page, limit: Math.max(12, size) };
    const answer = await miniMarketApi.favoriteProductList(request);
    // The market has no fixed code for this list.
    return pageOf(answer.result?.docs ? answer : grantedAtMarket(answer, 1302), page);
  });
  // The member removes a favourite on the page of the product.
  useFreshList(list, { inPlace: true });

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
