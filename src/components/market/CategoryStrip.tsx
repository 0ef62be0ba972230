import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import type { MarketCategory } from '#/api/miniMarketApi';
import { Touchable } from '#/components/Button';
import { SideScroll } from '#/components/lists/SideScroll';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { space, ThemePalette, usePalette } from '#/components/theme';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { root } from '#/store/actions';
import { categoryName, marketPicture } from '#/utils/marketView';

interface Props {
  /** Draws square pictures, as on the market's home. Otherwise they are round. */
  square?: boolean;
  /** Called when the chosen category is tapped again. */
  onAgain: () => void;
  /** Called when another category is chosen. */
  onChoose?: () => void;
}

/** The featured categories of the market. The choice is in the store, because it applies to all lists of the market. */
export function CategoryStrip({ square, onAgain, onChoose }: Props) {
  const dispatch = useAppDispatch();
  const translate = useText();
  const categories = useAppSelector((state) => state.root.miniMarketFeaturedCategories);
  const chosen = useAppSelector((state) => state.root.miniMarketFeaturedCategoriesSelected);
  const scroller = useRef<ScrollView>(null);
  const at = categories?.findIndex(({ slug }) => slug === chosen) ?? -1;
  /** Scrolls to the chosen tile, with the tile before it still in view. */
  const reveal = () => scroller.current?.scrollTo({ x: at * (tileWidth + space.xs) });
  useEffect(reveal, [at]);
  if (!categories) return null;

  const choose = (slug: string | null) => {
    if (slug === chosen) return onAgain();
    onChoose?.();
    dispatch(root.updateMiniFeaturedCategoriesSelected(slug));
  };

  return (
    <SideScroll
      scroller={scroller}
      onContentSizeChange={reveal}
      role="tablist"
      aria-label={translate('TopCategories')}
      contentContainerStyle={styles.row}
    >
      <MarketCategoryTile square={square} chosen={chosen === null} onPress={() => choose(null)} />
      {categories.map((category) => (
        <MarketCategoryTile
          key={category.slug}
          square={square}
          category={category}
          chosen={chosen === category.slug}
          onPress={() => choose(category.slug)}
        />
      ))}
    </SideScroll>
  );
}

interface TileProps extends Pick<Props, 'square'> {
  /** Without a category, the tile means all categories. */
  category?: MarketCategory;
  chosen: boolean;
  onPress: () => void;
}

function MarketCategoryTile({ category, square, chosen, onPress }: TileProps) {
  const palette = usePalette();
  const label = category ? categoryName(category) : 'All';
  return (
    <Touchable role="tab" aria-selected={chosen} onPress={onPress} style={styles.tile}>
      <View
        style={[
          styles.ring,
          square && styles.squareRing,
          chosen && { borderColor: square ? lightGrey : palette.accent },
        ]}
      >
        <Picture
          source={marketPicture(category?.icon?.src)}
          otherwise={category ? 'cart' : 'more'}
          fit={square ? 'contain' : 'cover'}
          style={square ? [styles.square, { backgroundColor: palette.line }] : styles.picture}
        />
      </View>
      <Text
        preset="tiny"
        center
        numberOfLines={square ? 3 : 2}
        color={chosen ? palette.accent : palette.inkSoft}
      >
        {label}
      </Text>
    </Touchable>
  );
}

const tileWidth = 76;
const lightGrey = ThemePalette.minimarket.grey1;

const styles = StyleSheet.create({
  row: { gap: space.xs, paddingHorizontal: space.m },
  tile: { width: tileWidth, alignItems: 'center', gap: space.xs, paddingVertical: space.xs },
  ring: { padding: 2, borderRadius: 32, borderWidth: 2, borderColor: 'transparent' },
  picture: { width: 52, height: 52, borderRadius: 26 },
  squareRing: { padding: 0, borderRadius: 16.5, borderWidth: 1.5 },
  square: { width: 60, height: 60, borderRadius: 15 },
});
