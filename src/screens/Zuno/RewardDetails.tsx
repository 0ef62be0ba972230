/*
 * Shows one reward, handed over by navigation, and lets a member spend points on it. Opening the
 * screen dispatches a request for the reward's details. The Redeem button depends on the balance
 * from usePoints; pressing it leads through askFirst, which asks for confirmation, to the redeem
 * task. That task builds the redemption, sends it, shows the success screen and goes back.
 */
import { StyleSheet, View } from 'react-native';

import type { ZunoReward } from '#/api/superAppApi';
import { zunoPointApi } from '#/api/zunoPointApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { GoBackArrowZuno } from '#/components/frames/headers';
import { membersOnly } from '#/components/frames/membersOnly';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { Facts } from '#/components/lists/Facts';
import { Picture } from '#/components/pictures/Picture';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { radius } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { usePoints } from '#/hooks/usePoints';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { NonHalalMark } from '#/images/ZunoPictures';
import { getRewardDetailsListRequest } from '#/store/actions';
import { made } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { missingPoints, redemptionOf } from './redemption';

/**
 * Details can be wrapped above its own definition because function declarations are hoisted; a
 * const arrow function would fail here.
 */
export const RewardDetails = membersOnly('ZUNO', 'your rewards', Details);

/** One reward, and the button that spends points on it. */
function Details() {
  const { dataReward: reward } = useParams<{ dataReward: ZunoReward }>();
  const router = useRouter();
  const translate = useText();
  const success = useSuccess();
  const dispatch = useAppDispatch();
  const member = useAppSelector((state) => state.auth.login?.user.userId);
  const { points } = usePoints();

  // This hook runs before the check for a missing reward further down, hence the optional
  // chaining.
  useOnOpen(() => {
    dispatch(getRewardDetailsListRequest({ rewardId: reward?._id, name: reward?.name }));
  });

  const [redeem, redeeming] = useTask(
    async (chosen: ZunoReward) => {
      // The merchant list is not essential: if it can't be loaded, redemptionOf gets undefined and
      // the redemption still goes ahead.
      const merchants = await zunoPointApi.getMerchantList().catch(() => undefined);
      const redemption = redemptionOf(chosen, merchants?.results, member ? String(member) : null);
      // Every answer of the service without an HTTP error means yes, even an empty one.
      const redeemed = zunoPointApi.redeemPoints(redemption).then(() => ({ status: 1 }));
      // Only a fulfilled request is turned into status 1. A rejected one passes through then()
      // unchanged and reaches made as a failure, so the success screen is skipped.
      await made(redeemed);
      await success('RewardIsYours');
      router.back();
    },
    { leave: router.back },
  );

  // The dialog shows the cost as a whole number: 149.6 becomes 150, and a missing cost becomes 0.
  const askFirst = async (chosen: ZunoReward) => {
    const pressed = await ask({
      ...(chosen.nonHalal
        ? { kind: 'picture', image: <NonHalalMark size={64} />, title: 'NON-HALAL' }
        : { title: translate('Confirm') }),
      text: `Confirm Redemption for ${chosen.name}`,
      extra: (
        <View>
          <Text center>Total Points Required:</Text>
          <Text preset="heading" center>
            {`${Math.round(Number(chosen.pointsRequired ?? 0))} ZUNO Points`}
          </Text>
        </View>
      ),
      buttons: chosen.nonHalal
        ? [translate('Proceed'), translate('TakeMeBack')]
        : [translate('Yes'), translate('No')],
    });
    // Both sets of buttons put the agreeing choice first, so index 0 means yes in either dialog.
    // Changing their order would redeem on the wrong button. With any other result no points are
    // spent.
    if (pressed === 0) await redeem(chosen);
  };

  // Built before the check below, so the empty screen and the full one share it.
  const header = <GoBackArrowZuno band="gradient" points="right" rightComponentCoin={points} />;
  if (!reward) {
    return (
      <Screen header={header}>
        <EmptyState
          icon="gift"
          title={translate('NoResultFound')}
          text={translate('ComeBackSoon')}
        />
      </Screen>
    );
  }
  // The button works when nothing is missing, so having exactly enough points will do. Written as
  // !(missing <= 0), the test also keeps it disabled for NaN, which missing > 0 would let through.
  const missing = missingPoints(reward, points);
  return (
    <Screen
      header={header}
      busy={redeeming}
      footer={
        <Button text="Redeem" disabled={!(missing <= 0)} onPress={() => void askFirst(reward)} />
      }
    >
      <Picture source={reward.image} fit="contain" style={styles.picture} />
      <Text preset="title" role="heading" center>
        {reward.detailTitle ?? reward.name}
      </Text>
      <Card>
        <View>
          <Text preset="small">Points</Text>
          <Text preset="figure">{`${reward.pointsRequired ?? 0} points`}</Text>
        </View>
        <Facts rows={[['Validity', reward.validity]]} />
      </Card>
      <Section title="Highlight" text={reward.detailDescription} />
      <Section title="Terms and Conditions" text={reward.detailTnc} />
    </Screen>
  );
}

/**
 * Leaves out the whole card, title included, when the text is undefined or empty.
 */
const Section = ({ title, text }: { title: string; text?: string }) =>
  text ? (
    <Card>
      <SectionTitle>{title}</SectionTitle>
      <Text>{text}</Text>
    </Card>
  ) : null;

/**
 * The height follows from the width: 390 wide gives 300 high.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 1.3, borderRadius: radius.l },
});
