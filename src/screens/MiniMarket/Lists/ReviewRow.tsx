/*
 * Holds the two pieces that the rating section and the page of all reviews share: one review, and
 * the line with the average and the number sold. Both draw from their props alone and take just
 * the colour of their lines from the palette. The star is a fixed sign and doesn't fill by
 * degrees; the number beside it carries the value.
 */
import { StyleSheet, View } from 'react-native';

import type { MarketReview } from '#/api/market';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { dateParser } from '#/utils/dates';

/**
 * Stays the same in each palette, unlike the colour of the lines.
 */
const gold = '#F5A623';

export function ReviewRow({ review }: { review: MarketReview }) {
  const { line } = usePalette();
  // A review without a comment or a date keeps just its first row. The `!!` below turns an empty
  // text into false, because React Native doesn't accept a bare string outside a Text.
  const { reviewer, rating, comment, createdAt } = review;
  return (
    <View style={[styles.review, { borderBottomColor: line }]}>
      <View style={styles.row}>
        <Text preset="strong" numberOfLines={2} style={styles.grow}>
          {reviewer}
        </Text>
        <Icon name="star" size={16} color={gold} filled />
        <Text preset="label">{rating}</Text>
      </View>
      {!!comment && <Text>{comment}</Text>}
      {!!createdAt && <Text preset="small">{dateParser(createdAt, 'MM/DD/YYYY hh:mm')}</Text>}
    </View>
  );
}

interface SummaryProps {
  /** As the product's page has calculated it. */
  average?: string | number;
  sold?: number;
}

/** The average rating of a product, and how often it was sold. */
export function RatingSummary({ average = 0, sold = 0 }: SummaryProps) {
  // The defaults stand in for undefined but not for null, so a missing figure reads 0.
  const { line } = usePalette();
  return (
    <View style={styles.row}>
      <Icon name="star" size={20} color={gold} filled />
      <Text preset="heading">{average}</Text>
      <View style={[styles.divider, { backgroundColor: line }]} />
      <Text preset="heading">{sold}</Text>
      <Text tx="Sold" />
    </View>
  );
}

const styles = StyleSheet.create({
  review: { gap: space.xs, paddingBottom: space.m, borderBottomWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  grow: { flex: 1 },
  divider: { width: 1, height: 20 },
});
