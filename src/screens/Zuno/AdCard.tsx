/*
 * Draws one ad as a card with two separate touch targets. The picture and the texts form one large
 * area that starts the ad, while the button below opens the advertiser's page. Marks for points,
 * length and non-halal content lie on a layer over the picture. The card keeps no state and leaves
 * both actions to its parent.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';
import { NonHalalMark } from '#/images/ZunoPictures';
import { lengthText, type ZunoAd } from './ads';
import { AdvertiserLogo } from './AdvertiserLogo';

interface Props {
  /**
   * Missing points are shown as '0 pts'. Without nonHalal the mark is left out, but its empty
   * wrapper stays, so that the points keep to the right edge.
   */
  ad: ZunoAd;
  /**
   * Runs for a tap anywhere on the picture or the texts.
   */
  onPlay: () => void;
  /**
   * Runs for the button alone. It stands outside the large touch area, so pressing it does not
   * start the ad as well.
   */
  onVisit: () => void;
}

/** An ad to watch, with its points, and a button that opens the advertiser's page. */
export const AdCard = ({ ad, onPlay, onVisit }: Props) => (
  <View style={styles.card}>
    <Touchable onPress={onPlay} style={styles.ad}>
      <Picture source={ad.image} otherwise="tv" style={styles.picture} />
      <View style={[styles.picture, styles.over]}>
        <View style={styles.edge}>
          <View>{ad.nonHalal && <NonHalalMark />}</View>
          <View style={styles.badge}>
            <Icon name="star" size={14} color="#FFB547" filled />
            <Text preset="tiny" color={colors.onNavy}>
              {`${ad.points ?? 0} pts`}
            </Text>
          </View>
        </View>
        <View style={styles.play}>
          <Icon name="play" size={40} color={colors.onNavy} />
        </View>
        <View style={[styles.edge, styles.end]}>
          <Text preset="tiny" color={colors.onNavy} style={styles.badge}>
            {lengthText(ad.duration)}
          </Text>
        </View>
      </View>
      <View style={styles.texts}>
        <View style={styles.row}>
          <AdvertiserLogo ad={ad} />
          <Text preset="label" color={colors.ink} numberOfLines={2} style={styles.title}>
            {ad.title}
          </Text>
        </View>
        <Text preset="small" numberOfLines={2}>
          {ad.description}
        </Text>
      </View>
    </Touchable>
    <Button text="Visit" small preset="soft" style={styles.visit} onPress={onVisit} />
  </View>
);

/**
 * The layer takes the picture style too and so has the same size: 280 wide gives 280 / 1.4 = 200
 * high. Being absolute, it uses no room, and the texts follow directly below the picture. The end
 * style must come after edge in its array to override justifyContent. In a row of cards with equal
 * height, flexGrow gives the spare room to the touch area, which keeps the buttons level at the
 * bottom.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    borderRadius: radius.l,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow,
  },
  ad: { flexGrow: 1 },
  picture: { width: '100%', aspectRatio: 1.4 },
  over: { position: 'absolute', padding: space.s, justifyContent: 'space-between' },
  edge: { minHeight: 28, flexDirection: 'row', justifyContent: 'space-between' },
  end: { justifyContent: 'flex-end', alignItems: 'flex-end' },
  badge: {
    minHeight: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    backgroundColor: 'rgba(19, 33, 46, 0.8)',
  },
  play: {
    alignSelf: 'center',
    borderRadius: radius.pill,
    backgroundColor: 'rgba(19, 33, 46, 0.8)',
  },
  texts: { padding: space.m, paddingBottom: space.s, gap: space.s },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flex: 1 },
  visit: { alignSelf: 'flex-end', margin: space.m, marginTop: 0 },
});
