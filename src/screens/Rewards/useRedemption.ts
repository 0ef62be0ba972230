import { useState } from 'react';

import { type AppReward, redeemUserAppRewards, rewardApi } from '#/api/rewardApi';
import type { RewardVoucher } from '#/api/rewardVoucher';
import { useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { refreshLines } from '#/store/lines';
import { made, orRecorded, Refusal } from '#/utils/answers';
import { refusalOf } from '#/utils/messages';
import { webAddress } from '#/utils/pageUrl';
import { hasCode, isNo, isYes } from '#/utils/values';
import { grantOf, hasOwnCode, isAllowed } from './rewardView';
import { claimedReferral, claimedVoucher } from './useRewards';

/** The new code of a voucher that was just redeemed. */
export interface FreshCode {
  serial: string;
  barcodeType?: string;
}

type Redemption = Awaited<ReturnType<typeof rewardApi.redeemReward>>;

/** A voucher that is credited has a status. One with a code may have its code alone. */
const isRedeemed = ({ data }: Redemption) =>
  isYes(data?.status) || (data?.serial && !isNo(data.status));

/** The refusals of `redeemSeasonPassCounter`. */
const refusals: Record<string, string> = {
  8275: 'Reward not found',
  8205: 'SMS value require',
  8206: 'Data value require',
  8207: 'Voice value require',
};

/** Adds a referral reward to its line, at the address in its record or at the service of the season passes. */
function claimOf(reward: AppReward) {
  const { _id: rewardId, rewardFrom, apiUrl } = reward;
  const grant = grantOf(reward);
  const isElsewhere = hasCode(rewardFrom, 1);
  const address = webAddress(apiUrl);
  if (!grant || (isElsewhere && !address)) throw new Refusal('Redeem Failed');

  const { type: _, ...amounts } = grant;
  const body = { rewardId, ...amounts };
  return isElsewhere
    ? made(
        redeemUserAppRewards(body, address!),
        ({ message, data }) => hasCode(message, 8009) || isYes(data?.status),
        ({ message_extra }) => new Refusal(refusalOf({ message_extra }) ?? 'Redeem Failed'),
      )
    : made(
        rewardApi.redeemSeasonPassCounter(body),
        ({ message }) => hasCode(message, 8009),
        ({ message }) => new Refusal(refusals[String(message)] ?? 'Wexo reward failed'),
      );
}

/**
 * Redeems vouchers and claims referral rewards. Each reward can be used only once, so `readAgain` runs after every
 * request that may have used one. `opened` is the voucher in the dialog, and `fresh` its new code.
 */
export function useRedemption(msisdn: string | number | undefined, readAgain: () => unknown) {
  const router = useRouter();
  const success = useSuccess();
  const translate = useText();
  const [opened, setOpened] = useState<{ voucher?: RewardVoucher; line: typeof msisdn }>();
  const [fresh, setFresh] = useState<FreshCode>();
  const open = (voucher?: RewardVoucher) => {
    setOpened({ voucher, line: msisdn });
    setFresh(undefined);
  };

  const reload = () => {
    void refreshLines();
    return readAgain();
  };
  const told = async (text: string) => {
    void refreshLines();
    await success({ words: text }, 'Continue');
    void readAgain();
  };

  const [redeem, redeeming] = useTask(
    async (voucher: RewardVoucher) => {
      const { idvoucher, voucherValue, transfertoown } = voucher;
      const params = { selectedContent: voucher };
      const recipient = isAllowed(transfertoown)
        ? await router.openForResult<{ msisdn: string }>('RedeemReward', params)
        : { msisdn };
      if (!recipient?.msisdn) return;

      const request = { msisdn: recipient.msisdn, idvoucher, voucherValue };
      const redemption = made(rewardApi.redeemReward(request), isRedeemed);
      /** The record says that the voucher was used, but not for whom. */
      const recorded = async (): Promise<Redemption['data']> => {
        const used = await claimedVoucher(msisdn!, idvoucher);
        if (!used || hasOwnCode(used)) return used;
        return { status: 1, message: translate('RewardUsed', { reward: voucherValue }) };
      };
      const outcome = await orRecorded(
        redemption.then(({ data }) => data),
        recorded,
      );
      const { status, message = '', serial = '', barcodeType } = outcome!;
      if (isYes(status)) {
        open(undefined);
        await told(message);
      } else {
        setFresh({ serial, barcodeType });
        void readAgain();
      }
    },
    { reload },
  );

  const [claim, claiming] = useTask(
    async (reward: AppReward) => {
      await orRecorded(claimOf(reward), () => claimedReferral(reward._id));
      await told('Redeem Successfully');
    },
    { reload },
  );

  return {
    // The voucher of one line must not be redeemed for another one.
    opened: opened?.line === msisdn ? opened?.voucher : undefined,
    fresh,
    open,
    redeem,
    claim,
    busy: redeeming || claiming,
  };
}
