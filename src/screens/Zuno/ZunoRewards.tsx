import { StyleSheet } from 'react-native';

import type { ZunoReward } from '#/api/superAppApi';
import { zunoApi } from '#/api/zunoApi';
import { GoBackArrowZuno } from '#/components/frames/headers';
import { membersOnly } from '#/components/frames/membersOnly';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { RewardCard } from '#/components/lists/RewardCard';
import { useRouter } from '#/hooks/navigation';
import { usePagedList } from '#/hooks/usePagedList';
import { usePoints } from '#/hooks/usePoints';
import { useText } from '#/hooks/useText';
import { WatchPicture } from '#/images/ZunoPictures';
import { accepted } from '#/utils/answers';

export const ZunoRewards = membersOnly('ZUNO', 'your rewards', AllRewards);

/** All rewards that the user can get for points. */
function AllRewards() {
  const router = useRouter();
  const translate = useText();
  const rewards = usePagedList<ZunoReward>(async (page) => {
    const answer = await zunoApi.getRewards({ page });
    accepted(answer, answer.data);
    const { docs = [], totalPages = 1 } = answer.data;
    return { rows: docs, more: totalPages > page };
  });
  const { points, read } = usePoints(rewards.failed);

  return (
    <Screen
      header={
        <GoBackArrowZuno
          title="All Rewards"
          band="gradient"
          points="right"
          rightComponentCoin={points}
        />
      }
      scroll={false}
      padded={false}
    >
      <PagedList
        padded
        columns={2}
        rowHeight={290}
        list={rewards}
        rowKey={({ _id }, at) => `${_id} ${at}`}
        renderRow={(reward) => (
          <RewardCard
            reward={reward}
            points={points}
            action="Redeem"
            style={styles.card}
            onPress={() => router.open('ZunoRewardDetails', { dataReward: reward })}
          />
        )}
        onRefresh={read}
        empty={
          <EmptyState
            picture={WatchPicture}
            title={translate('NoRewardsNow')}
            text={translate('ComeBackSoon')}
          />
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ card: { flex: 1 } });
