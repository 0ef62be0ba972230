import { StyleSheet } from 'react-native';

import { superAppApi, type ZunoRewardTile } from '#/api/superAppApi';
import { CardStrip } from '#/components/lists/CardStrip';
import { RewardCard } from '#/components/lists/RewardCard';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useContent } from '#/hooks/useContent';
import { useOnChange } from '#/hooks/useOnChange';
import { getLoyaltyPointsRequest } from '#/store/actions';
import { mainNumber } from '#/store/selectors';
import { hasCode } from '#/utils/values';

interface Props {
  /** The member's points. Undefined until they are known. */
  points?: number;
  again: unknown;
}

/** The rewards of the points programme, and how many points the user still needs for each. */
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
          reward={{
            ...tile.productDetails,
            name: tile.tileName,
            image: tile.tileImage ?? undefined,
            thumb: tile.thumb ?? tile.companyLogo,
          }}
          points={points}
          action="View"
          style={styles.card}
          onPress={() => router.open('ZunoRewardDetails', { dataReward: tile.productDetails })}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ card: { width: 232 } });
