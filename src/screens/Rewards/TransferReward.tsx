/*
 * Sends a reward to the number that the user enters, in a fixed order: check the number, ask for
 * confirmation, send, report, leave. A failed check or a refused confirmation ends the task before
 * anything is sent. The reward comes with the navigation, and without one the screen still draws,
 * with its button disabled.
 */
import { useState } from 'react';

import { rewardApi } from '#/api/rewardApi';
import { Button } from '#/components/Button';
import { RecipientField } from '#/components/fields/RecipientField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { findLine } from '#/hooks/findLine';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAsk } from '#/hooks/useAsk';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { made, Unconfirmed } from '#/utils/answers';
import { type AnyReward, isReferral, rewardCard } from './rewardView';

/** Transfers a reward to another line. */
export function TransferReward() {
  const { rewardDetails: reward } = useParams<{ rewardDetails: AnyReward }>();
  const router = useRouter();
  const translate = useText();
  const ask = useAsk();
  const success = useSuccess();
  const [msisdn, setMsisdn] = useState('');
  // The empty object lets both names be `undefined` when there is no reward, where destructuring
  // `undefined` would throw.
  const { title, value } = reward ? rewardCard(reward, 'pending') : {};

  const [transfer, busy] = useTask(async (given: AnyReward) => {
    // Runs before the question, so the user isn't asked to confirm a number that fails the check.
    await findLine(msisdn, translate('FailedToRetrieveSubscriberProfileNoMsisdn'));
    const answer = await ask({
      title: translate('RewardTransfer'),
      text: [value, msisdn].filter(Boolean).join('\n\n'),
      buttons: [translate('Transfer'), translate('Cancel')],
    });
    if (answer !== 0) return;
    // A referral reward has no `idvoucher`, so its `_id` travels in that field.
    const request = { msisdn, idvoucher: isReferral(given) ? given._id : given.idvoucher };
    try {
      await made(rewardApi.transferReward(request));
    } catch (failure) {
      // The list of rewards loads again when the user comes back to it, and shows whether the reward has gone.
      if (failure instanceof Unconfirmed) router.back();
      // Thrown again in both cases, so that `useTask` learns of the failure and the success
      // message below is skipped.
      throw failure;
    }
    await success('RedeemRewardTransferSuccess');
    router.back();
  });

  return (
    <Screen
      header={<Header tx="RewardTransfer" band="none" />}
      busy={busy}
      footer={
        <Button
          tx="Transfer"
          disabled={!reward || !msisdn}
          onPress={() => void transfer(reward!)}
        />
      }
    >
      <Text preset="heading">{value || title}</Text>
      <Text tx="RewardTransferMessage" />
      <RecipientField value={msisdn} onChange={setMsisdn} from="SelectPhoneContact" />
      <Text tx="RewardTransfeNote" preset="small" />
    </Screen>
  );
}
