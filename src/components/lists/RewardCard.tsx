import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { ZunoReward } from '#/api/superAppApi';
import { Touchable } from '#/components/Button';
import { Picture } from '#/components/pictures/Picture';
import { ShareBar } from '#/components/ShareBar';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';
import { ZunoLogo } from '#/images/ZunoPictures';
import { dateParser } from '#/utils/dates';

interface Props {
  reward: ZunoReward;
  /** The member's points. Undefined until they are known. */
  points?: number;
  /** The caption for what a tap does. */
  action: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

const shortDate = (date: string) => dateParser(date, 'DD-MMM-YY');

/** A reward of the points programme, and how close the member is to it. */
export function RewardCard({ reward, points = 0, action, onPress, style }: Props) {
  const { name, image, thumb, companyLogo, startDate, endDate, pointsRequired } = reward;
  const logo = thumb || companyLogo;
  const required = Math.trunc(Number(pointsRequired ?? 0));
  return (
    <Touchable onPress={onPress} style={[styles.card, style]}>
      <Picture source={image} fit="contain" style={styles.picture} />
      <View style={styles.texts}>
        <View style={styles.row}>
          {logo ? (
            <Picture source={logo} fit="contain" style={styles.logo} />
          ) : (
            <ZunoLogo size={32} />
          )}
          <Text preset="label" color={colors.ink} numberOfLines={2} style={styles.grow}>
            {name}
          </Text>
        </View>
        {startDate && endDate && (
          <Text preset="tiny">{`${shortDate(startDate)} - ${shortDate(endDate)}`}</Text>
        )}
        <View style={styles.grow} />
        {required > 0 && <ShareBar share={points / required} />}
        <View style={[styles.row, styles.foot]}>
          <Text preset="strong" numberOfLines={1} style={styles.price}>
            {required > 0 && `${required} pts`}
          </Text>
          <Text preset="label" color={colors.accent} style={styles.action}>
            {action}
          </Text>
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: radius.l,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow,
  },
  picture: { width: '100%', aspectRatio: 1.3 },
  texts: { flexGrow: 1, padding: space.m, gap: space.s },
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: space.s },
  grow: { flexGrow: 1, flexShrink: 1 },
  // The texts are in one row if there is room.
  foot: { flexWrap: 'wrap' },
  price: { flexGrow: 1 },
  logo: { width: 32, height: 32, borderRadius: radius.s },
  action: {
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
    backgroundColor: colors.accentSoft,
  },
});
