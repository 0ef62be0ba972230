/*
 * Lays products out in two columns of tiles with uneven pictures inside an ordinary paged list.
 * `blocksOf` cuts the products into groups of up to six, and each group becomes a single row of
 * the `PagedList`. Within a block the products alternate between left and right, and `heights`
 * gives each `Tile` its picture height. As the picture heights of a full block add up equally on
 * both sides, the next block starts almost level.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { MarketProduct } from '#/api/market';
import { Touchable } from '#/components/Button';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { column, radius, space, usePalette } from '#/components/theme';
import { useOpenProduct } from '#/hooks/useOpenProduct';
import type { usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { amountOf, pictureOf } from '#/utils/marketView';
import { plainRm } from '#/utils/values';
import { DiscountBadge } from './DiscountBadge';

/** The heights of the pictures as shares of the page's width, row by row. Both columns of a block have the same total. */
const heights = [
  [0.55, 0.43],
  [0.48, 0.48],
  [0.43, 0.55],
] as const;
/**
 * Three rows of two tiles, so 6 products. In a full block the pictures of each column add up to
 * 1.46 times the width.
 */
const blockSize = heights.length * 2;

/**
 * 14 products give blocks of 6, 6 and 2. No products give no blocks, so the list still counts as
 * empty.
 */
const blocksOf = <Row,>(rows: readonly Row[]) =>
  Array.from({ length: Math.ceil(rows.length / blockSize) }, (_, at) =>
    rows.slice(at * blockSize, (at + 1) * blockSize),
  );

interface Props extends Pick<
  ComponentProps<typeof PagedList>,
  'header' | 'onRefresh' | 'scroller'
> {
  list: ReturnType<typeof usePagedList<MarketProduct>>;
  /** The text of an empty list. */
  emptyText?: TextKey;
}

/** Products of the Bexa market in two columns of uneven tiles. */
export function Wall({ list, emptyText = 'NewProductsSoon', ...props }: Props) {
  const translate = useText();
  // Capped, so that the pictures stop growing with the window on a wide screen.
  const width = Math.min(useWindowDimensions().width, column.maxWidth);
  // Even positions go left and odd ones right, which keeps the reading order. After the filter,
  // `at` is the row within the column and stays below 3, so the lookup in `heights` can't miss.
  // The product at index 3 is second on the right: 0.48 of a width of 400 makes 192. A block's key
  // comes from its first product and its index, so it stays the same when a later page fills up
  // the block.
  return (
    <PagedList
      {...props}
      padded
      list={{ ...list, rows: blocksOf(list.rows) }}
      rowKey={([first], at) => `${first?.slug} ${at}`}
      renderRow={(block) => (
        <View style={styles.block}>
          {[0, 1].map((side) => (
            <View key={side} style={styles.column}>
              {block
                .filter((_, at) => at % 2 === side)
                .map((product, at) => (
                  <Tile key={product.slug} product={product} height={heights[at]![side]! * width} />
                ))}
            </View>
          ))}
        </View>
      )}
      empty={
        <EmptyState icon="search" title={translate('NOItemsFound')} text={translate(emptyText)} />
      }
    />
  );
}

function Tile({ product, height }: { product: MarketProduct; height: number }) {
  const openProduct = useOpenProduct('BEXAProductDetail');
  const palette = usePalette();
  const { name, price } = product;
  // Only the first price counts. Without a discount, both the badge and the struck-out `figure`
  // are left out.
  const off = price?.[0]?.discountPercent ?? 0;
  // If undefined, the tile shows no price at all, not even the old one.
  const amount = amountOf(price?.[0]);
  return (
    <Touchable
      onPress={() => openProduct(product)}
      style={[styles.tile, { backgroundColor: palette.surface }]}
    >
      <Picture source={pictureOf(product)} otherwise="cart" style={{ width: '100%', height }} />
      {off > 0 && <DiscountBadge text={`${off}% off`} />}
      <View style={styles.texts}>
        <Text preset="label" color={palette.ink} numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {amount !== undefined && (
          <View style={styles.prices}>
            <Text preset="strong">{plainRm(amount)}</Text>
            {off > 0 && (
              <Text preset="tiny" style={styles.before}>
                {plainRm(price?.[0]?.figure)}
              </Text>
            )}
          </View>
        )}
      </View>
    </Touchable>
  );
}

/**
 * `overflow` clips the picture to the round corners of the tile. The minimum height of `name`
 * keeps a short name from making its tile much lower than its neighbour.
 */
const styles = StyleSheet.create({
  block: { flexDirection: 'row', gap: space.m },
  column: { flex: 1, gap: space.m },
  tile: { borderRadius: radius.l, overflow: 'hidden' },
  texts: { padding: space.m, gap: space.xs },
  name: { minHeight: 36 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: space.s },
  before: { textDecorationLine: 'line-through' },
});
