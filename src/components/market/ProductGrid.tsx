import type { ReactElement } from 'react';

import type { MarketProduct } from '#/api/market';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import type { usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { MarketProductCard } from './MarketProductCard';

interface Props {
  list: ReturnType<typeof usePagedList<MarketProduct>>;
  header?: ReactElement | null;
  onRefresh?: () => unknown;
}

/** Products of the mini market, two side by side; more come as the end approaches. */
export function ProductGrid({ list, header, onRefresh }: Props) {
  const translate = useText();
  return (
    <PagedList
      padded
      columns={2}
      list={list}
      rowKey={({ slug }, at) => `${slug} ${at}`}
      renderRow={(item) => <MarketProductCard item={item} />}
      header={header}
      onRefresh={onRefresh}
      empty={<EmptyState icon="search" title={translate('NOItemsFound')} />}
      ended="ReachedEnd"
    />
  );
}
