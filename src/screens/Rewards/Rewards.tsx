/*
 * Shows the user's rewards in tabs, and takes a reward from a press to its redemption. The
 * selected tab gives the filter, which decides both what `useRewards` lists and what a press does.
 * `use` asks for confirmation where needed, then passes the reward to `useRedemption`, which holds
 * the opened voucher and its fresh code. Referral rewards are claimed straight after the question,
 * while vouchers first open in a window that has its own button for redeeming.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { Header } from '#/components/frames/Header';
import { membersOnly } from '#/components/frames/membersOnly';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { NoLine } from '#/components/lists/NoLine';
import { PagedList } from '#/components/lists/PagedList';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { column, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useText } from '#/hooks/useText';
import { EmptyListIllustrationDark } from '#/images/Illustrations';
import { areLinesKnown } from '#/store/selectors';
import { ask } from '#/utils/dialog';
import { AnyRewardCard } from './AnyRewardCard';
import { type AnyReward, grantOf, isReferral, rewardTabs } from './rewardView';
import { useRedemption } from './useRedemption';
import { useRewards } from './useRewards';
import { VoucherWindow } from './VoucherWindow';

/** Several vouchers may have the same id. Each has a code of its own, once it is redeemed. */
const rowKey = (reward: AnyReward, at: number) =>
  isReferral(reward) ? reward._id : `${reward.idvoucher} ${reward.serial ?? at}`;

export const Rewards = membersOnly('Rewards', 'your rewards', OwnRewards);

/** The user's rewards: the vouchers of the selected line, and the rewards for bringing friends. */
function OwnRewards() {
  const router = useRouter();
  const translate = useText();
  const msisdn = useAppSelector((state) => state.root.selectedMsisdn);
  // A selected line is enough to go on, even while others are still unknown. The notice shows only
  // when both are lacking, and then takes the place of the empty state.
  const isLineUnread = !useAppSelector(areLinesKnown) && !msisdn;
  const [shown, setShown] = useState(0);
  const { filter, title } = rewardTabs[shown]!;
  const list = useRewards(filter, msisdn);
  const { opened, fresh, open, redeem, claim, busy } = useRedemption(msisdn, list.restart);

  // Before the list has loaded there is nothing to refresh, so a focus at that time doesn't
  // restart it.
  useOnFocus(() => {
    // While a reward is being redeemed, `useRedemption` reloads the list itself.
    if (!busy && list.loaded) void list.restart();
  });

  const use = async (reward: AnyReward) => {
    // A claimed voucher needs no question, because opening it only shows it again.
    if (filter === 'claimed' && !isReferral(reward)) return open(reward);
    const isReferred = isReferral(reward);
    const atMerchant = !isReferred && reward.rewardType === 'NONTARVO';
    const number = isReferred && grantOf(reward)?.msisdn;
    // For a referral reward granted to '60111', the text is the question, a blank line and that
    // number. Without a number, `filter(Boolean)` drops the empty part, and the blank line with
    // it.
    const question = translate('ConfirmRedeemNonVoucherReward');
    const answer = await ask({
      title: atMerchant ? `${translate('Important').toUpperCase()}!` : translate('ConfirmRedeem'),
      text: atMerchant
        ? translate('ConfirmRedeemVoucherReward')
        : [question, number].filter(Boolean).join('\n\n'),
      buttons: [translate(isReferred ? 'Confirm' : 'RedeemNow'), translate('Cancel')],
    });
    if (answer !== 0) return;
    // The two branches differ in weight: `claim` acts at once, while `open` only shows the window,
    // from which the user may still go back without redeeming.
    if (isReferred) void claim(reward);
    else open(reward);
  };

  // In the pending tab each reward can be pressed, and in the claimed tab only vouchers can. In
  // another tab the card gets `undefined` for `onPress`.
  const mayUse = (reward: AnyReward) =>
    filter === 'pending' || (filter === 'claimed' && !isReferral(reward));

  return (
    <Screen
      scroll={false}
      padded={false}
      busy={busy}
      header={
        <Header
          tx="Rewards"
          band="gradient"
          below={
            <SegmentSwitch
              label={translate('Rewards')}
              tone="dark"
              options={rewardTabs.map(({ tx }, value) => ({ value, label: translate(tx) }))}
              value={shown}
              onChange={setShown}
            />
          }
        />
      }
    >
      <View style={styles.head}>
        <SectionTitle tx={title} style={styles.title} />
        {!!msisdn && <Text preset="small">{msisdn}</Text>}
      </View>
      {isLineUnread && <NoLine small />}
      <PagedList
        padded
        rowHeight={filter === 'pending' ? 128 : 102}
        list={list}
        rowKey={rowKey}
        renderRow={(reward) => (
          <AnyRewardCard
            reward={reward}
            filter={filter}
            onPress={mayUse(reward) ? () => void use(reward) : undefined}
            onTransfer={() => router.open('TransferReward', { rewardDetails: reward })}
          />
        )}
        empty={
          !isLineUnread && (
            <EmptyState
              picture={EmptyListIllustrationDark}
              title={translate('Youdonthaveoneyet')}
              text={translate('RewardsEmptyMessage')}
            />
          )
        }
      />
      {opened && (
        <VoucherWindow
          voucher={opened}
          fresh={fresh}
          onRedeem={(voucher) => void redeem(voucher)}
          onClose={() => open(undefined)}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: {
    ...column,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
  },
  title: { flex: 1 },
});
