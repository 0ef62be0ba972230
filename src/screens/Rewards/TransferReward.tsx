import { useState } from 'react';

import { rewardApi } from '#/api/rewardApi';
import type { RewardVoucher } from '#/api/rewardVoucher';
import { Button } from '#/components/Button';
import { RecipientField } from '#/components/fields/RecipientField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { confirmed } from '#/hooks/confirmed';
import { findLine } from '#/hooks/findLine';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { accepted, orArrived } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { hasLeft } from './useRewards';

/** Transfers a voucher to another line. */
export function TransferReward() {
  const { rewardDetails } = useParams<{ rewardDetails: RewardVoucher }>();
  const router = useRouter();
  const translate = useText();
  const success = useSuccess();
  const own = useAppSelector((state) => state.root.selectedMsisdn);
  const [msisdn, setMsisdn] = useState('');

  const [transfer, busy] = useTask(async ({ idvoucher, voucherValue }: RewardVoucher) => {
    await findLine(msisdn, translate('FailedToRetrieveSubscriberProfileNoMsisdn'));
    const answer = await ask({
      title: translate('RewardTransfer'),
      text: [voucherValue, msisdn].filter(Boolean).join('\n\n'),
      buttons: [translate('Transfer'), translate('Cancel')],
    });
    if (answer !== 0) return;
    // The list of rewards loads again when the user comes back to it.
    const send = async () =>
      accepted(await confirmed(rewardApi.transferReward({ msisdn, idvoucher }), router.back));
    await orArrived(send, async () => (await hasLeft(own!, idvoucher)) || undefined);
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
          disabled={!rewardDetails || !msisdn}
          onPress={() => void transfer(rewardDetails!)}
        />
      }
    >
      <Text preset="heading">{rewardDetails?.voucherValue ?? rewardDetails?.merchantname}</Text>
      <Text tx="RewardTransferMessage" />
      <RecipientField value={msisdn} onChange={setMsisdn} from="SelectPhoneContact" />
      <Text tx="RewardTransfeNote" preset="small" />
    </Screen>
  );
}
