/*
 * Draws three pages of market products that differ only in their title, their request and the code
 * they expect. All three hand these to one shared component, which reads twelve products at a
 * time, has the answer checked against the code and turns it into a page for the hook that holds
 * the list. The same hook supplies the order, whose button sits in the header of the grid.
 */
import type { MarketPage, MarketProduct } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { GoBackArrowMarket } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { ProductGrid } from '#/components/market/ProductGrid';
import { useRouter } from '#/hooks/navigation';
import { useOrderedList } from '#/hooks/useOrderedList';
import { useListDialog } from '#/hooks/usePagedList';
import type { TextKey } from '#/i18n/types';
import { grantedAtMarket } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { LargeTitle } from './LargeTitle';
import { OrderLink } from './OrderLink';

/**
 * The API method is handed over without its object, so it can't rely on `this`.
 */
export const FeaturedProducts = () => (
  <ProductList tx="HighlightProducts" read={miniMarketApi.getAllFeaturedProducts} code={1302} />
);

/**
 * This request needs a type besides the page and the limit, so it is wrapped. The type comes after
 * the spread and would win over one in `wanted`.
 */
export const FreeProducts = () => (
  <ProductList
    tx="FreeProducts"
    read={(wanted) => miniMarketApi.getFreeAndPaidProducts({ ...wanted, type: 0 })}
    code={1315}
  />
);

export const Services = () => (
  <ProductList tx="HighlightServices" read={miniMarketApi.getFeaturedServices} code={1302} />
);

interface Props {
  tx: TextKey;
  read: (wanted: { page: number; limit: number }) => Promise<MarketPage<MarketProduct>>;
  /** The code of a successful answer. */
  code: number;
}

/** A list of products, in the order that the user chooses. */
function ProductList({ tx, read, code }: Props) {
  const router = useRouter();
  // The page number goes into the request and into pageOf as well, so both must get the same one.
  // A rejected read rejects this callback, which leaves the failure to the hook.
  const { list, order } = useOrderedList(async (page) =>
    pageOf(grantedAtMarket(await read({ page, limit: 12 }), code), page),
  );
  useListDialog(list, router.back);

  return (
    <Screen
      tone="market"
      header={<GoBackArrowMarket below={<LargeTitle tx={tx} />} />}
      scroll={false}
      padded={false}
    >
      <ProductGrid list={list} header={<OrderLink order={order} />} />
    </Screen>
  );
}
