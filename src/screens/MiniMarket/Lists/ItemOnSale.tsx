import { miniMarketApi } from '#/api/miniMarketApi';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { ProductGrid } from '#/components/market/ProductGrid';
import { useFreshList, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { grantedAtMarket } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { hasCode } from '#/utils/values';

/** The products of the current flash sale. They load again each time the page comes to the front. */
export function ItemOnSale() {
  const list = usePagedList(async (page) => {
    const answer = await miniMarketApi.getFlashSale({ limit: 10, role: 1, page });
    // There is no sale at the moment.
    if (hasCode(answer?.message, 1536)) return { rows: [], more: false };
    return pageOf(grantedAtMarket(answer, 1564), page);
  });
  useListDialog(list);
  useFreshList(list);

  return (
    <Screen
      tone="market"
      header={<Header band="none" tx="ItemOnSale" />}
      scroll={false}
      padded={false}
    >
      <ProductGrid list={list} empty="ComingSoon" />
    </Screen>
  );
}
