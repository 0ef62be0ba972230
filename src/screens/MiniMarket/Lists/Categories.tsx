import type { ReactNode } from 'react';

import { type MarketCategory, miniMarketApi } from '#/api/miniMarketApi';
import { GoBackArrow } from '#/components/frames/headers';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { useRouter } from '#/hooks/navigation';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { grantedAtMarket } from '#/utils/answers';
import { categoryName, marketPicture, pageOf } from '#/utils/marketView';
import { CategoriesHead } from './CategoriesHead';
import { PictureRow } from './PictureRow';

/** Every category of the market. */
export function Categories() {
  const list = usePagedList(async () => {
    const { menu = [] } = grantedAtMarket(await miniMarketApi.miniMarketCategories(), 1061);
    return { rows: menu, more: false };
  });
  return <CategoryList list={list} header={<GoBackArrow tx="Categories" />} />;
}

/** The featured categories, page by page. */
export function FeaturedCategories() {
  const list = usePagedList(async (page) => {
    const request = { limit: 10, page };
    return pageOf(
      grantedAtMarket(await miniMarketApi.getAllFeaturedCategories(request), 1302),
      page,
    );
  });
  return (
    <CategoryList
      list={list}
      header={<CategoriesHead tx="TopCategories" link="ViewAllCategories" />}
    />
  );
}

interface Props {
  list: ReturnType<typeof usePagedList<MarketCategory>>;
  header: ReactNode;
}

function CategoryList({ list, header }: Props) {
  const router = useRouter();
  const translate = useText();
  useListDialog(list, router.back);
  return (
    <ListScreen
      tone="market"
      header={header}
      list={list}
      rowKey={({ slug }) => slug}
      row={(category) => (
        <PictureRow
          title={categoryName(category)}
          picture={marketPicture(category.icon?.src)}
          onPress={() => router.open('AllCategories', { selectedCategory: category })}
        />
      )}
      empty={
        <EmptyState
          icon="search"
          title={translate('NOItemsFound')}
          text={translate('NewProductsSoon')}
        />
      }
    />
  );
}
