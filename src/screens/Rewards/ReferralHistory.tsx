import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { useText } from '#/hooks/useText';
import { EmptyListIllustrationDark } from '#/images/Illustrations';
import { AnyRewardCard } from './AnyRewardCard';
import { useReferrals } from './useRewards';

/** What friends have brought the person so far. */
export function ReferralHistory() {
  const translate = useText();
  return (
    <ListScreen
      tx="ReferralHistory"
      list={useReferrals('claimed')}
      rowKey={({ _id }) => _id}
      row={(reward) => <AnyRewardCard reward={reward} filter="claimed" />}
      empty={
        <EmptyState picture={EmptyListIllustrationDark} title={translate('Youdonthaveoneyet')} />
      }
    />
  );
}
