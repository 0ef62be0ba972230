import type { ComponentProps, ReactNode } from 'react';

import type { MarketProduct } from '#/api/market';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import type { usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { MarketProductCard } from './MarketProductCard';

interface Props extends Pick<
  ComponentProps<typeof PagedList>,
  'header' | 'onRefresh' | 'onScroll' | 'scroller'
> {
  list: ReturnType<typeof usePagedList<MarketProduct>>;
  /** The title of an empty list. */
  empty?: TextKey;
  /** The text under that title. */
  emptyText?: string;
  children?: ReactNode;
}

/** Products of the mini market, two side by side. More are loaded near the end. */
export function ProductGrid(props: Props) {
  const { empty = 'NOItemsFound', emptyText, children, list, ...frame } = props;
  const translate = useText();
  return (
    <PagedList
      {...frame}
      list={list}
      padded
      columns={2}
      rowKey={({ slug }) => slug}
      renderRow={(item) => <MarketProductCard item={item} />}
      empty={
        <EmptyState
          icon="search"
          title={translate(empty)}
          text={emptyText || translate('NewProductsSoon')}
        >
          {children}
        </EmptyState>
      }
      ended="ReachedEnd"
    />
  );
}
