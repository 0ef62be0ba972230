import { miniMarketApi } from '#/api/miniMarketApi';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { ProductGrid } from '#/components/market/ProductGrid';
import { expectCode } from '#/hooks/granted';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { pageOf } from '#/utils/market';

/** The mini market's home: what is new in it. */
export function MarketHome() {
  const latest = usePagedList(async (page) => {
    const request = { limit: 10, page, category: null };
    return pageOf(expectCode(await miniMarketApi.getLatestProducts(request), 1315), page);
  });
  useListDialog(latest);

  return (
    <Screen
      tone="market"
      header={<Header tx="KestrelMarket" band="none" />}
      scroll={false}
      padded={false}
    >
      <ProductGrid list={latest} />
    </Screen>
  );
}
