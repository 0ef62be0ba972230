import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { SideScroll } from '#/components/lists/SideScroll';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';
import { RewardsPicture } from '#/images/FinancePictures';
import { CardModal } from './CardModal';
import { CreditCardFace } from './CreditCardFace';
import { MoreLink } from './MoreLink';
import { type CreditCardOffer, creditCards } from './products';
import { RewardModal } from './RewardModal';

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
            <CreditCardFace card={offer} scale={0.6} />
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

      <CardModal
        isOpen={!!card}
        jsondata={card ? [card] : []}
        yesAction={() => setCard(undefined)}
      />
      <RewardModal isOpen={showsRewards} yesAction={() => setShowsRewards(false)} />
    </>
  );
}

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
});
