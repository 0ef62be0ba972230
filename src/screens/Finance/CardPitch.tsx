import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { SideScroll } from '#/components/lists/SideScroll';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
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
          <Card key={offer.name} onPress={() => setCard(offer)} style={styles.tile}>
            <CreditCardFace card={offer} scale={0.6} />
            <View>
              <Text preset="heading">{offer.name}</Text>
              <Text preset="small">Credit Card</Text>
            </View>
            <Text preset="small" color={colors.ink}>
              Min. Annual Income RM{offer.income} p.a.*
            </Text>
            <MoreLink text="More details" />
          </Card>
        ))}
      </SideScroll>

      <SectionTitle preset="title">Get Rewarded</SectionTitle>
      <Card onPress={() => setShowsRewards(true)} style={styles.rewards}>
        <RewardsPicture width={128} height={80} />
        <View style={styles.text}>
          <Text preset="small">Get rewarded with</Text>
          <Text preset="strong">Timeless Bonus Point (TBP)</Text>
          <MoreLink text="Learn more" />
        </View>
      </Card>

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
  tile: { width: 212, gap: space.s },
  rewards: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, gap: space.xs },
});
