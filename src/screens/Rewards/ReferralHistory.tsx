/*
 * Lists the referral rewards under the 'claimed' filter. The cards get neither `onPress` nor
 * `onTransfer`, so this screen hands them nothing to act with.
 */
import { membersOnly } from '#/components/frames/membersOnly';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { useText } from '#/hooks/useText';
import { EmptyListIllustrationDark } from '#/images/Illustrations';
import { AnyRewardCard } from './AnyRewardCard';
import { useReferrals } from './useRewards';

/**
 * `OwnReferrals` can be named above its own text because function declarations are hoisted. An
 * arrow function in a `const` would throw here as the module loads.
 */
export const ReferralHistory = membersOnly('ReferralHistory', 'your rewards', OwnReferrals);

/** The rewards that the user has claimed for bringing friends. */
function OwnReferrals() {
  const translate = useText();
  return (
    <ListScreen
      tx="ReferralHistory"
      list={useReferrals('claimed')}
      rowKey={({ _id }) => _id}
      row={(reward) => <AnyRewardCard reward={reward} filter="claimed" />}
      empty={
        <EmptyState
          picture={EmptyListIllustrationDark}
          title={translate('Youdonthaveoneyet')}
          text={translate('ReferralRewardsMessage')}
        />
      }
    />
  );
}
