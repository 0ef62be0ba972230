import { StyleSheet, View } from 'react-native';

import { superAppApi, type ZunoRewardTile } from '#/api/superAppApi';
import { Touchable } from '#/components/Button';
import { CardStrip } from '#/components/lists/CardStrip';
import { Picture } from '#/components/pictures/Picture';
import { ShareBar } from '#/components/ShareBar';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/store';
import { useContent } from '#/hooks/useContent';
import { useOnChange } from '#/hooks/useOnChange';
import { getLoyaltyPointsRequest } from '#/store/actions';
import { mainNumber } from '#/store/selectors';
import { dateParser } from '#/utils/dates';
import { hasCode } from '#/utils/values';

interface Props {
  /** The member's points; undefined as long as they are not known. */
  points?: number;
  again: unknown;
}

/** The rewards of the points programme, and how far the person is from each. */
export function HomeRewardsStrip({ points, again }: Props) {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.auth.token);
  const msisdn = useAppSelector(mainNumber);
  const tiles = useContent<ZunoRewardTile[]>(async () => {
    const { message, list } = await superAppApi.getZunoList({ role: 1 });
    return hasCode(message, 8720) ? list?.docs : undefined;
  }, again);

  useOnChange(token, () => {
    if (token) dispatch(getLoyaltyPointsRequest({ msisdn }));
  });

  if (!token) return null;
  return (
    <CardStrip
      tx="ZUNORewards"
      items={tiles ?? []}
      renderItem={(tile) => (
        <RewardCard
          key={tile.productDetails._id}
          tile={tile}
          points={points}
          onPress={() => router.open('ZunoRewardDetails', { dataReward: tile.productDetails })}
        />
      )}
    />
  );
}

interface CardProps {
  tile: ZunoRewardTile;
  points?: number;
  onPress: () => void;
}

const shortDate = (date: string) => dateParser(date, 'DD-MMM-YY');

function RewardCard({ tile, points = 0, onPress }: CardProps) {
  const { startDate, endDate, pointsRequired } = tile.productDetails;
  const required = Math.trunc(Number(pointsRequired ?? 0));
  const share = required > 0 ? points / required : 0;
  return (
    <Touchable label={tile.tileName} onPress={onPress} style={styles.card}>
      <Picture source={tile.tileImage} style={styles.picture} />
      <View style={styles.texts}>
        <View style={styles.row}>
          <Picture source={tile.thumb ?? tile.companyLogo} otherwise="star" style={styles.logo} />
          <View style={styles.grow}>
            <Text preset="label" color={colors.ink} numberOfLines={2}>
              {tile.tileName}
            </Text>
            {startDate && endDate && (
              <Text preset="tiny" numberOfLines={2}>
                {`${shortDate(startDate)} - ${shortDate(endDate)}`}
              </Text>
            )}
          </View>
        </View>
        <ShareBar share={share} />
        <View style={styles.row}>
          <Text preset="strong" style={styles.grow}>{`${required || ''} pts`}</Text>
          <Text preset="label" color={colors.accent} style={styles.view}>
            View
          </Text>
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 232,
    borderRadius: radius.l,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow,
  },
  picture: { width: 232, height: 150 },
  texts: { padding: space.m, gap: space.m },
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: space.s },
  grow: { flex: 1 },
  logo: { width: 32, height: 32, borderRadius: 16 },
  view: {
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.m,
    backgroundColor: colors.accentSoft,
  },
});
