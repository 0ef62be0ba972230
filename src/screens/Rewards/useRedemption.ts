import { useState } from 'react';

import { type AppReward, redeemUserAppRewards, rewardApi } from '#/api/rewardApi';
import type { RewardVoucher } from '#/api/rewardVoucher';
import { confirmed } from '#/hooks/confirmed';
import { useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { Wording } from '#/i18n/types';
import { refreshLines } from '#/store/lines';
import { orFound, Refusal, refuse, Unconfirmed } from '#/utils/answers';
import { refusalOf, refusalText } from '#/utils/messages';
import { webAddress } from '#/utils/pageUrl';
import { hasCode, isYes } from '#/utils/values';
import { grantOf, hasOwnCode, isAllowed } from './rewardView';
import { claimedReferral, claimedVoucher } from './useRewards';

/** The new code of a voucher that was just redeemed. */
export interface FreshCode {
  serial: string;
  barcodeType?: string;
}

/** The refusals of `redeemSeasonPassCounter`. */
const refusals: Record<number, Wording> = {
  8275: { words: 'Reward not found' },
  8205: { words: 'SMS value require' },
  8206: { words: 'Data value require' },
  8207: { words: 'Voice value require' },
};

/**
 * Redeems vouchers and claims referral rewards. Each reward can be used only once, so `readAgain` runs after every
 * request that may have used one. `opened` is the voucher in the dialog, and `fresh` its new code.
 */
export function useRedemption(msisdn: string | number | undefined, readAgain: () => unknown) {
  const router = useRouter();
  const success = useSuccess();
  const translate = useText();
  const [opened, setOpened] = useState<RewardVoucher>();
  const [fresh, setFresh] = useState<FreshCode>();
  const open = (voucher?: RewardVoucher) => {
    setOpened(voucher);
    setFresh(undefined);
  };

  const told = async (text: string) => {
    void refreshLines();
    await success({ words: text }, 'Continue');
    void readAgain();
  };

  const [redeem, redeeming] = useTask(async (voucher: RewardVoucher) => {
    const { idvoucher, voucherValue, transfertoown } = voucher;
    const recipient = isAllowed(transfertoown)
      ? await router.openForResult<{ msisdn: string }>('RedeemReward', { selectedContent: voucher })
      : { msisdn };
    if (!recipient?.msisdn) return;

    const request = { msisdn: recipient.msisdn, idvoucher, voucherValue };
    /**
     * Looks whether the voucher has been used although no good answer came, and shows what it gave. After a
     * lost answer it has gone to `recipient`. After a refusal it was used before, and nobody knows for whom.
     */
    const showUsed = async (answerWasLost: boolean) => {
      const used = await claimedVoucher(msisdn!, idvoucher);
      if (used && answerWasLost && !hasOwnCode(used)) {
        open(undefined);
        await told(translate('RewardIsOn', { reward: voucherValue, msisdn: recipient.msisdn }));
      } else {
        // An unused voucher stays open, for another try.
        if (used) open(used);
        void refreshLines();
        void readAgain();
      }
      return !!used;
    };
    const send = async () => {
      const answer = await confirmed(rewardApi.redeemReward(request), () => showUsed(true));
      const { status, serial, barcodeType, message = '' } = answer.data ?? {};
      if (isYes(status)) {
        open(undefined);
        await told(message);
      } else if (hasCode(status ?? NaN, 0)) {
        throw new Refusal(refusalText(answer));
      } else if (serial) {
        setFresh({ serial, barcodeType });
        void readAgain();
      } else {
        throw Object.assign(new Unconfirmed(), { readAgain: () => showUsed(true) });
      }
    };
    await orFound(
      send,
      async (failure) => (await showUsed(failure instanceof Unconfirmed)) || undefined,
    );
  });

  const [claim, claiming] = useTask(async (reward: AppReward) => {
    const { _id: rewardId, rewardFrom, apiUrl } = reward;
    const grant = grantOf(reward);
    const isElsewhere = hasCode(rewardFrom, 1);
    const address = webAddress(apiUrl);
    if (!grant || (isElsewhere && !address)) throw new Refusal('Redeem Failed');

    const { type: _, ...amounts } = grant;
    const body = { rewardId, ...amounts };
    const send = async () => {
      if (isElsewhere) {
        const answer = await confirmed(redeemUserAppRewards(body, address!), readAgain);
        if (!hasCode(answer.message, 8009) && !isYes(answer.data?.status)) {
          throw new Refusal(refusalOf({ message_extra: answer.message_extra }) ?? 'Redeem Failed');
        }
      } else {
        const { message } = await confirmed(rewardApi.redeemSeasonPassCounter(body), readAgain);
        refuse(message, refusals);
        if (!hasCode(message, 8009)) throw new Refusal('Wexo reward failed');
      }
    };
    await orFound(send, () => claimedReferral(rewardId));
    await told('Redeem Successfully');
  });

  return { opened, fresh, open, redeem, claim, busy: redeeming || claiming };
}
