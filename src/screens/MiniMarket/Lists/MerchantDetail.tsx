import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { MarketMerchant } from '#/api/market';
import { GoBackArrowMarket } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Icon } from '#/components/pictures/Icon';
import { Picture } from '#/components/pictures/Picture';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { radius, space, tones } from '#/components/theme';
import { useParams } from '#/hooks/navigation';
import { addressRows, marketPicture } from '#/utils/marketView';

/** A merchant's picture, address and description. `MerchantScreen` has loaded them. */
export function MerchantDetail() {
  const { merchantDetails } = useParams<{ merchantDetails: MarketMerchant }>();
  const { width, height } = useWindowDimensions();
  const { name, assets, locations, description } = merchantDetails ?? {};
  const place = locations?.at(-1);
  const about = description?.at(-1)?.description;

  return (
    <Screen tone="market" header={<GoBackArrowMarket tx="Profile" right={null} />}>
      <View style={styles.row}>
        <Picture
          source={marketPicture(assets?.at(-1)?.src)}
          otherwise="store"
          style={[styles.picture, { width: width * 0.3, height: height * 0.15 }]}
        />
        <View style={styles.texts}>
          <Text preset="title">{name}</Text>
          {place && (
            <View style={styles.place}>
              <Icon name="location" size={18} color={tones.market.accent} />
              <Text preset="small" style={styles.grow}>
                {addressRows(place).join('\n')}
              </Text>
            </View>
          )}
        </View>
      </View>
      <SectionTitle tx="Description" />
      {!!about && <Text>{about}</Text>}
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.l },
  picture: { borderRadius: radius.xl },
  texts: { flex: 1, gap: space.s },
  place: { flexDirection: 'row', gap: space.s },
  grow: { flex: 1 },
});
