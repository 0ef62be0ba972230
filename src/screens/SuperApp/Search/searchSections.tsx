import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { MarketProduct } from '#/api/market';
import type { RecentSearchEntry } from '#/api/miniMarketApi';
import { Button, IconButton, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { AppStatusBar } from '#/components/frames/AppStatusBar';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { ProductStrip } from './ProductStrip';

/** The sections of the search's first page, by the names that its tree gives them. */

const Phrase = ({ text, onPress }: { text: string; onPress: (text: string) => void }) => (
  <Touchable onPress={() => onPress(text)} style={styles.phrase}>
    <Text numberOfLines={1}>{text}</Text>
  </Touchable>
);

interface RecentProps {
  renderRecentTitleSearch: string;
  entries: RecentSearchEntry[];
  onPress: (phrase: string) => void;
  onRemove: (entry: RecentSearchEntry) => void;
  onRemoveAll: () => void;
}

function RenderRecentSearch({ renderRecentTitleSearch, entries, ...on }: RecentProps) {
  if (!entries.length) return null;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <SectionTitle numberOfLines={1} style={styles.grow}>
          {renderRecentTitleSearch}
        </SectionTitle>
        <Button text="Clear All" small preset="plain" onPress={on.onRemoveAll} />
      </View>
      {entries.map((entry) => (
        <View key={entry._id} style={styles.row}>
          <Phrase text={entry.searchString} onPress={on.onPress} />
          <IconButton
            icon="close"
            size={18}
            color={colors.inkFaint}
            label="Delete"
            about={entry.searchString}
            onPress={() => on.onRemove(entry)}
          />
        </View>
      ))}
    </Card>
  );
}

interface TrendingProps {
  renderTrendingTitleSearch: string;
  entries: { _id: string }[];
  onPress: (phrase: string) => void;
}

function RenderTrendingSearch({ renderTrendingTitleSearch, entries, onPress }: TrendingProps) {
  if (!entries.length) return null;
  return (
    <Card style={styles.card}>
      <SectionTitle>{renderTrendingTitleSearch}</SectionTitle>
      {entries.map(({ _id }) => (
        <Phrase key={_id} text={_id} onPress={onPress} />
      ))}
    </Card>
  );
}

interface MarketProps {
  /** Null hides the whole section. */
  renderSubHorizontalText: string | null;
  products?: MarketProduct[] | null;
  onPress: (product: MarketProduct) => void;
}

const RenderSubHorizontalComponent = ({ renderSubHorizontalText, ...strip }: MarketProps) =>
  renderSubHorizontalText && <ProductStrip title={renderSubHorizontalText} {...strip} />;

const HeaderComponent = ({ headerComponentChild }: { headerComponentChild: ReactNode[] }) => (
  <View>{headerComponentChild}</View>
);

export const mapComponents = {
  text: Text,
  view: View,
  scrollView: ScrollView,
  statusBarTemplate: AppStatusBar,
  headerComponent: HeaderComponent,
  RenderRecentSearch,
  RenderTrendingSearch,
  RenderSubHorizontalComponent,
};

const styles = StyleSheet.create({
  card: { marginHorizontal: space.l, gap: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  phrase: { flex: 1, justifyContent: 'center' },
});
