import type { ComponentProps } from 'react';

import type { MarketProduct } from '#/api/market';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import type { usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { MarketProductCard } from './MarketProductCard';

interface Props extends Pick<
  ComponentProps<typeof PagedList>,
  'header' | 'onRefresh' | 'onScroll'
> {
  list: ReturnType<typeof usePagedList<MarketProduct>>;
  /** What it says when there are none. */
  empty?: TextKey;
}

/** Products of the mini market, two side by side; more come as the end approaches. */
export function ProductGrid({ empty = 'NOItemsFound', list, ...props }: Props) {
  const translate = useText();
  // What is put on offer meanwhile moves the rest on, so that a later page may repeat a product.
  const rows = [...new Map(list.rows.map((row) => [row.slug, row])).values()];
  return (
    <PagedList
      {...props}
      list={{ ...list, rows }}
      padded
      columns={2}
      rowKey={({ slug }) => slug}
      renderRow={(item) => <MarketProductCard item={item} />}
      empty={<EmptyState icon="search" title={translate(empty)} />}
      ended="ReachedEnd"
    />
  );
}
