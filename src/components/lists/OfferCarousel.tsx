import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Card } from '#/components/Card';
import { Text } from '#/components/Text';
import { colors, radius, space, ThemePalette, ToneProvider, usePalette } from '#/components/theme';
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
  /** Shown under the price: when it is due. */
  due?: string;
  /** "dark" for a plan, "green" for a prepaid plan, "band" for a white card with its title on a dark band. */
  look?: 'white' | 'band' | keyof typeof grounds;
  /** Draws the price under the card. */
  priceBelow?: boolean;
  /** Draws the allowances above the title. */
  allowancesFirst?: boolean;
}

interface Props {
  /** What the offers are, for a screen reader. */
  label: string;
  offers: readonly Offer[];
  index: number;
  onSnap: (index: number) => void;
}

const grounds = {
  dark: ThemePalette.seasonPassGradients,
  green: [ThemePalette.shadeOfGreen[0], ThemePalette.shadeOfGreen[1]],
} as const;
/** The colours of the texts on the dark cards. */
const onDark = {
  ...colors,
  ink: colors.onNavy,
  inkSoft: colors.onCardSoft,
  accent: colors.onNavy,
};

/** Offers side by side. The offer in view is the chosen one. */
export const OfferCarousel = ({ label, offers, index, onSnap }: Props) => (
  <Carousel
    label={label}
    chooses
    items={offers}
    itemKey={({ key }) => key}
    index={index}
    onSnap={onSnap}
    share={0.7}
    beside={0.71}
    mostDots={Infinity}
    renderItem={({ key, ...offer }) => <OfferCard key={key} {...offer} />}
  />
);

function OfferCard(props: Omit<Offer, 'key'>) {
  const { look = 'white', priceBelow, allowancesFirst, ...offer } = props;
  const minHeight = useWindowDimensions().height * 0.4;
  const { title, note, allowances } = offer;
  const name = (
    <View style={look === 'band' ? styles.band : styles.head}>
      <Text preset="title" color={look === 'band' ? colors.onNavy : undefined} center>
        {title}
      </Text>
      {note && (
        <Text preset="small" center>
          {note}
        </Text>
      )}
    </View>
  );
  const content = (
    <>
      {allowancesFirst && <Facts rows={allowances} />}
      {name}
      {!priceBelow && <Price {...offer} />}
      {look === 'band' && <View style={styles.rule} />}
      {!allowancesFirst && <Facts rows={allowances} />}
    </>
  );
  return (
    <View style={styles.offer}>
      {look === 'dark' || look === 'green' ? (
        <LinearGradient colors={grounds[look]} style={[styles.card, styles.ground, { minHeight }]}>
          <ToneProvider value={onDark}>{content}</ToneProvider>
        </LinearGradient>
      ) : (
        <Card style={styles.card}>{content}</Card>
      )}
      {priceBelow && <Price {...offer} />}
    </View>
  );
}

/** An offer without a price gets the room for one, so that all cards end at the same height. */
function Price({ price = '\u00a0', priceLabel, due }: Pick<Offer, 'price' | 'priceLabel' | 'due'>) {
  const translate = useText();
  const { accent } = usePalette();
  return (
    <View aria-label={price.trim() && `${priceLabel ?? translate('Price')} ${price}`}>
      {priceLabel && (
        <Text preset="small" center>
          {priceLabel}
        </Text>
      )}
      <Text preset="figure" color={accent} center>
        {price}
      </Text>
      {due && (
        <Text preset="small" center>
          {due}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  offer: { flex: 1, gap: space.m, paddingBottom: space.s },
  card: { flex: 1, gap: space.l, justifyContent: 'center' },
  ground: { padding: space.l, borderRadius: radius.l },
  head: { gap: 2 },
  rule: { height: 1, backgroundColor: colors.line },
  band: {
    margin: -space.l,
    marginBottom: 0,
    padding: space.l,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
    backgroundColor: colors.navy,
  },
});
