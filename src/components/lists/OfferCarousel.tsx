import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { Carousel } from './Carousel';
import { Facts } from './Facts';

/** A plan, a pack or a deal, with its allowances and its price. */
export interface Offer {
  key: string;
  title: string;
  note?: string;
  allowances: readonly [label: string, value: string][];
  /** The largest text of the card: "RM 35.00". */
  price?: string;
  /** Names `price` if that is something else, such as an amount of data. */
  priceLabel?: string;
}

interface Props {
  /** What the offers are, for a screen reader. */
  label: string;
  offers: readonly Offer[];
  index: number;
  onSnap: (index: number) => void;
}

/** Offers side by side. The offer in view is the chosen one. */
export function OfferCarousel({ label, offers, index, onSnap }: Props) {
  const translate = useText();
  const { accent } = usePalette();
  return (
    <Carousel
      label={label}
      items={offers}
      itemKey={({ key }) => key}
      index={index}
      onSnap={onSnap}
      share={0.82}
      renderItem={({ title, note, allowances, price, priceLabel }) => (
        <Card style={[styles.card, !price && styles.bare]}>
          <View style={styles.head}>
            <Text preset="heading" center>
              {title}
            </Text>
            {note && (
              <Text preset="small" center>
                {note}
              </Text>
            )}
          </View>
          {price && (
            <View aria-label={`${priceLabel ?? translate('Price')} ${price}`}>
              {priceLabel && (
                <Text preset="small" center>
                  {priceLabel}
                </Text>
              )}
              <Text preset="figure" color={accent} center>
                {price}
              </Text>
            </View>
          )}
          <Facts rows={allowances} />
        </Card>
      )}
    />
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, gap: space.l, marginBottom: space.s },
  /** All cards are as high as the highest one. A card without a price has its texts in the middle. */
  bare: { justifyContent: 'center' },
  head: { gap: 2 },
});
