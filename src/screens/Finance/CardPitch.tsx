import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { FormSheet } from '#/components/dialogs/FormSheet';
import { Facts } from '#/components/lists/Facts';
import { SideScroll } from '#/components/lists/SideScroll';
import { CardFace } from '#/components/pictures/CardFace';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';
import { RewardsPicture } from '#/images/FinancePictures';
import { MoreLink } from './MoreLink';
import { type CreditCardOffer, creditCards } from './products';

/** A picture of the card. A screen reader hears the name of the card beside it. */
const Face = ({ card, scale }: { card: CreditCardOffer; scale: number }) => (
  <View aria-hidden>
    <CardFace scale={scale} brand="visa" ground={card.ground} name={card.name} />
  </View>
);

/** The bank's credit cards and their rewards. */
export function CardPitch() {
  const [card, setCard] = useState<CreditCardOffer>();
  const [showsRewards, setShowsRewards] = useState(false);
  return (
    <>
      <SectionTitle preset="title">Types of Credit Card</SectionTitle>
      <SideScroll style={styles.strip} contentContainerStyle={styles.tiles}>
        {creditCards.map((offer) => (
          <Touchable key={offer.name} onPress={() => setCard(offer)} style={styles.tile}>
            <Face card={offer} scale={0.6} />
            <View>
              <Text preset="heading">{offer.name}</Text>
              <Text preset="small">Credit Card</Text>
            </View>
            <Text preset="small" color={colors.ink}>
              Min. Annual Income RM{offer.income} p.a.*
            </Text>
            <MoreLink text="More details" />
          </Touchable>
        ))}
      </SideScroll>

      <SectionTitle preset="title">Get Rewarded</SectionTitle>
      <Touchable onPress={() => setShowsRewards(true)} style={styles.rewards}>
        <RewardsPicture width={128} height={80} />
        <View style={styles.text}>
          <Text preset="small">Get rewarded with</Text>
          <Text preset="strong">Timeless Bonus Point (TBP)</Text>
          <MoreLink text="Learn more" />
        </View>
      </Touchable>

      <FormSheet
        open={!!card}
        title={`${card?.name} Credit Card`}
        onClose={() => setCard(undefined)}
      >
        {card && <Details card={card} />}
      </FormSheet>
      <FormSheet open={showsRewards} title="Rewards" onClose={() => setShowsRewards(false)}>
        <View style={styles.center}>
          <RewardsPicture width={256} height={160} />
        </View>
        {creditCards.map(({ name, description }) => (
          <View key={name}>
            <SectionTitle>{name}</SectionTitle>
            <Text>{description}</Text>
          </View>
        ))}
      </FormSheet>
    </>
  );
}

const Details = ({ card }: { card: CreditCardOffer }) => (
  <>
    <View style={styles.center}>
      <Face card={card} scale={0.8} />
    </View>
    <Text center>{card.description}</Text>
    <SectionTitle>Annual Income</SectionTitle>
    <Facts rows={[['Min. Annual Income', `RM${card.income} p.a.*`]]} />
    <SectionTitle>Fees & Charges</SectionTitle>
    <Facts
      rows={[
        ['Principal', card.fee],
        ['Supplementary', 'Not Applicable'],
      ]}
    />
    <Text preset="small" color={colors.onNavy} style={styles.footnote}>
      {card.footnote}
    </Text>
  </>
);

const styles = StyleSheet.create({
  // The cards scroll from edge to edge.
  strip: { marginHorizontal: -space.l },
  tiles: { gap: space.m, paddingHorizontal: space.l, paddingBottom: space.m },
  tile: {
    width: 212,
    padding: space.l,
    gap: space.s,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
    ...shadow,
  },
  rewards: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
    ...shadow,
  },
  text: { flex: 1, gap: space.xs },
  center: { alignItems: 'center' },
  footnote: { padding: space.l, borderRadius: radius.m, backgroundColor: colors.accent },
});
