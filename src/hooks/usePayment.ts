import { useState } from 'react';

import type { ApiAnswer, RequestFailure } from '#/api/client';
import { dashboardApi, type SubscriberLine } from '#/api/dashboardApi';
import {
  paymentApi,
  type PaymentOrder,
  type PaymentOrderAnswer,
  type PaymentResult,
  type PurchaseReward,
  type WalletAnswer,
} from '#/api/paymentApi';
import type { TextKey } from '#/i18n/types';
import { returnPage } from '#/platform/returnPage';
import { getSavedCardsRequest } from '#/store/actions';
import { refreshLines } from '#/store/lines';
import { failedResponseMessage } from '#/utils/messages';
import { hasCode, isYes } from '#/utils/values';
import { ask } from './dialog';
import { useRouter } from './navigation';
import { useAppDispatch } from './store';
import { Refusal, useTask } from './useTask';
import { useText } from './useText';

/** What the gateway must answer for a purchase to count as paid. */
const paidWhen = {
  payBill: ['true', '1'],
  topUp: ['true', '1'],
  seasonPass: ['true', '1'],
  eWalletTopUp: ['true', '1'],
  softPin: ['true'],
  oneTimeDeal: ['true'],
  premiumPlan: ['true', '1'],
  changePlan: ['true'],
  downgradeToPrepaid: ['true', '1'],
  dataAddOn: ['true'],
  autoDebit: ['1'],
} satisfies Record<string, string[]>;

interface WalletRoad {
  /** The line whose e-wallet pays; the TAC goes to it. */
  payer: string;
  send: () => Promise<WalletAnswer>;
  /** Said once it is paid. */
  success: string;
}

export interface Payment {
  purchase: keyof typeof paidWhen;
  /** The line paid for: it must exist, and for an e-wallet it must be of this type. */
  payee?: { msisdn: string; userType: SubscriberLine['userType'] };
  /** By card or online banking, or else from an e-wallet. */
  by: PaymentOrder | WalletRoad;
}

interface Paid {
  title: string;
  text: string;
  button: TextKey;
  reward?: PurchaseReward;
}

/** What an address says of a payment, if it is the one that the order named for the way back. */
export function paymentResult(address: string): PaymentResult | undefined {
  const [page, query] = address.split('?');
  return page === returnPage() ? Object.fromEntries(new URLSearchParams(query)) : undefined;
}

/** The service's own words, where it has any. */
function refuse(answer: ApiAnswer | PaymentOrderAnswer, otherwise: string): never {
  const { message_extra } = answer;
  const text =
    typeof message_extra === 'string' ? message_extra : failedResponseMessage(answer as ApiAnswer);
  throw new Refusal(typeof text === 'string' && text ? text : otherwise);
}

/**
 * Pays for something and tells the person how it went: `const { pay, paying } = usePayment()`. A
 * second tap pays nothing until the first payment has ended, whichever way. After a payment all
 * lines are loaded anew; then `onPaid` follows.
 */
export function usePayment(onPaid?: () => void) {
  const translate = useText();
  const router = useRouter();
  const dispatch = useAppDispatch();
  const [paying, setPaying] = useState(false);

  /** The busy overlay shows while an answer is due, not over the pages and dialogs in between. */
  const answerTo = <Answer>(request: Promise<Answer>) => {
    setPaying(true);
    return request.finally(() => setPaying(false));
  };

  const check = async ({ msisdn, userType }: NonNullable<Payment['payee']>, strict: boolean) => {
    const answer = await answerTo(dashboardApi.TARVOGetProfileInfo({ msisdn }));
    if (hasCode(answer.message, 8031)) {
      throw new Refusal("Can't find subscription by given msisdn!");
    }
    if (!hasCode(answer.message, 8030)) refuse(answer, translate('Error500'));
    if (!isYes(answer.data?.status)) throw new Refusal(translate('InvalidMobileNumber'));
    if (strict && answer.data?.data?.userType !== userType) {
      throw new Refusal(`Is not ${userType.toLowerCase()} account`);
    }
  };

  const payAtGateway = async (
    purchase: Payment['purchase'],
    order: PaymentOrder,
  ): Promise<Paid | undefined> => {
    const request = paymentApi.ePaymentCreateOrder({ ...order, returnUrl: returnPage() });
    const answer = await answerTo(request).catch(() => {
      throw new Refusal('Payment Failed');
    });
    if (!hasCode(answer.message, 1051) || !answer.url) refuse(answer, 'Payment Failed');

    const result = await router.openForResult<PaymentResult>('PaymentSecureSiteV2', {
      url: answer.url,
    });
    dispatch(getSavedCardsRequest({}));
    const status = String(result?.paymentStatus);
    if (paidWhen[purchase].includes(status)) {
      return { title: 'Success', text: 'Payment Successful', button: 'OK' };
    }
    let title = status === 'cancelled' ? translate('PaymentCancelled') : 'Payment Failed';
    let text: string | undefined;
    if (!result) {
      // Someone who leaves the page may have paid a moment before.
      title = 'Payment not confirmed';
      text = 'If you have already paid, please check the balance before you pay again.';
      void refreshLines();
    }
    void ask({ status: 4, title, text, buttons: [translate('Back')] });
    return undefined;
  };

  const payFromWallet = async ({ payer, send, success }: WalletRoad): Promise<Paid | undefined> => {
    const tac = await router.openForResult<{ verified?: boolean }>('VerifyAccount', {
      verifyEWallet: true,
      msisdn: payer,
    });
    if (!tac?.verified) return undefined;

    const answer = await answerTo(send()).catch((failure: RequestFailure) => {
      if (failure.response && failure.response.status < 500) throw failure;
      // The money may have moved although the answer was lost: "try again" would pay twice.
      void refreshLines();
      throw new Refusal(
        'We could not confirm your payment. Please check your e-wallet balance before you pay again.',
      );
    });
    if (!hasCode(answer.message, 8003, 8013, 8015)) refuse(answer, 'TopUp failed');
    const { reward } = answer;
    return { title: translate('Success'), text: success, button: reward ? 'OK' : 'Back', reward };
  };

  const congratulate = async ({ title, text, button, reward }: Paid) => {
    await ask({ status: 1, title, text, buttons: [translate(button)] });
    if (!reward) return;
    const choice = await ask({
      status: 1,
      title: translate('Success'),
      text: reward.is_voucher
        ? translate('RewardSuccess')
        : translate('RewardSuccessNonVoucher', { data: reward.value?.data }),
      buttons: reward.is_voucher
        ? [translate('Back'), translate('GoToReward')]
        : [translate('Back')],
    });
    if (choice === 1) router.open('Reward');
  };

  const [pay] = useTask(async ({ purchase, payee, by }: Payment) => {
    const fromWallet = 'payer' in by;
    if (payee) await check(payee, fromWallet);
    const paid = await (fromWallet ? payFromWallet(by) : payAtGateway(purchase, by));
    if (!paid) return;

    await congratulate(paid);
    await answerTo(refreshLines());
    onPaid?.();
  });

  return { pay, paying };
}
