import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MarketProduct } from '#/api/market';
import { type MarketCategory, miniMarketApi } from '#/api/miniMarketApi';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { radius, space, touch, usePalette } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useOpenProduct } from '#/hooks/useOpenProduct';
import { useOrderedList } from '#/hooks/useOrderedList';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { grantedAtMarket } from '#/utils/answers';
import { amountOf, categoryName, marketPicture, pageOf, unitOf } from '#/utils/marketView';
import { CategoriesHead } from './CategoriesHead';
import { OrderLink } from './OrderLink';
import { PictureRow } from './PictureRow';

const free = 0;
const paid = 1;

/** Reads the free or the paid products of a category. Requests nothing until `wanted` is true. */
const readProducts =
  (category: string | undefined, type: 0 | 1, wanted = true) =>
  async (page: number) => {
    if (!wanted) return { rows: [], more: false };
    const request = { category, page, limit: 10, type };
    const answer = await miniMarketApi.getFreeAndPaidProducts(request);
    return pageOf(grantedAtMarket(answer, 1065, 1315), page);
  };

/** The products of a category. */
export function AllCategories() {
  const { selectedCategory: category } = useParams<{ selectedCategory: MarketCategory }>();
  const translate = useText();
  const router = useRouter();
  const [chosen, choose] = useState<0 | 1>();
  const [paidWanted, wantPaid] = useState(false);
  const freeOnes = usePagedList(readProducts(category?.slug, free));
  const { list: paidOnes, order } = useOrderedList(
    readProducts(category?.slug, paid, paidWanted),
    paidWanted,
  );
  // A category without free products opens with the paid ones.
  const type = chosen ?? (freeOnes.ended && !freeOnes.rows.length ? paid : free);
  if (type === paid && !paidWanted) wantPaid(true);
  const list = type === paid ? paidOnes : freeOnes;
  useListDialog(list, router.back);
  const name = categoryName(category) || translate('Products');

  return (
    <Screen
      tone="market"
      header={<CategoriesHead title={name} link="SelectCategories" />}
      scroll={false}
      padded={false}
    >
      <View style={styles.tabs}>
        <SegmentSwitch
          label={name}
          options={[
            { value: free, label: translate('Free') },
            { value: paid, label: translate('Paid') },
          ]}
          value={type}
          onChange={choose}
        />
      </View>
      <PagedList
        key={type}
        padded
        list={list}
        rowKey={({ slug }) => slug}
        renderRow={(product) => <ProductRow product={product} />}
        header={
          <View style={styles.heading}>
            <SectionTitle>List</SectionTitle>
            {type === paid && <OrderLink order={order} />}
          </View>
        }
        empty={
          <EmptyState
            icon="search"
            title={translate('NOItemsFound')}
            text={translate('NewProductsSoon')}
          />
        }
        ended="ReachedEnd"
      />
    </Screen>
  );
}

function ProductRow({ product }: { product: MarketProduct }) {
  const openProduct = useOpenProduct();
  const palette = usePalette();
  // In these rows, the market shows a product's last picture and last price, not the first ones.
  const { icon } = product.color?.at(-1) ?? {};
  const price = product.price?.at(-1);
  const amount = amountOf(price);
  return (
    <PictureRow
      title={product.name}
      picture={marketPicture(icon?.asset?.src)}
      onPress={() => openProduct(product)}
      right={
        amount !== undefined && (
          <View style={[styles.price, { backgroundColor: palette.navy }]}>
            <Text
              tx={amount > 0 ? undefined : 'Redeem'}
              preset="label"
              color={palette.onNavy}
              numberOfLines={1}
            >
              {`${unitOf(price)} ${Number(amount.toFixed(2))}`.trim()}
            </Text>
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  tabs: { width: '63%', alignSelf: 'center' },
  heading: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  price: { paddingHorizontal: space.m, paddingVertical: space.xs, borderRadius: radius.pill },
});
