import { useState } from 'react';

import {
  paymentApi,
  type PaymentOrder,
  type PaymentOrderAnswer,
  type PaymentResult,
} from '#/api/paymentApi';
import { AppConfig } from '#/config/appConfig';
import type { TextKey } from '#/i18n/types';
import { readablePage, returnPage } from '#/platform/returnPage';
import { getSavedCardsRequest } from '#/store/actions';
import { readUncertainLines } from '#/store/lines';
import { isSignedIn } from '#/store/selectors';
import { getStore } from '#/store/store';
import { failureText, isTold, Refusal, refuse } from '#/utils/answers';
import { refusalOf } from '#/utils/messages';
import { drawn } from '#/utils/onceDrawn';
import { gatewayOutcome, type Outcome } from '#/utils/paymentOutcome';
import { hasCode, isYes } from '#/utils/values';
import { ask } from '#/utils/dialog';
import { useRouter } from './navigation';
import { alone } from './onePayment';
import { useText } from './useText';

export type { Outcome };

export interface Payment {
  outcome: Outcome;
  /** What the gateway handed back. */
  page?: PaymentResult;
}

interface Options<Order> {
  /** The service that takes the order, where it is not the usual one. */
  send?: (order: Order & { returnUrl: string }) => Promise<PaymentOrderAnswer>;
  /** What the gateway says of a payment that was made. */
  paidWhen?: readonly string[];
  /** Leaves the dialogs to the screen, but for the one after an unknown end. */
  silent?: boolean;
  /** Stands in for the service's words when it takes no order and has none; said of a refused payment, too. */
  refused?: string;
  /** Said when the order has had no answer, in place of why. */
  lost?: string;
  /** The route of the payment page, where a market has one of its own. */
  route?: 'TrindleGatePayment' | 'InstallMentTrindleGatePayment' | 'BiltroGatePayment';
}

/** A page at which money is paid, and how to tell what became of it. */
export interface GatewayVisit {
  url: string;
  /** The address that the page leads back to. */
  returnUrl: string;
  /** Form fields that open the page, where it takes a form. */
  post?: Record<string, string>;
}

/** Where the bill service leads back to once an order of the markets is paid. */
export const billReturnPage = () => readablePage(AppConfig.biltroCallbackPage);

const title = { cancelled: 'PaymentCancelled', refused: 'Payment Failed' } as const;

/**
 * Payments at the gateway: `order` creates an order and has it paid, `visit` opens a page that another
 * service has named. Both resolve to the outcome, and say so when nothing was paid. `busy` is on while
 * an answer is due, not over the page itself.
 */
export function useGateway() {
  const translate = useText();
  const router = useRouter();
  const [busy, setBusy] = useState(false);

  const open = async (
    page: GatewayVisit,
    { paidWhen = ['true', '1'], route }: Options<never> = {},
  ): Promise<Payment> => {
    const name = route ?? 'PaymentSecureSiteV2';
    const result = await router.openForResult<PaymentResult>(name, { ...page });
    return { outcome: gatewayOutcome(result, paidWhen), page: result };
  };

  const create = async <Order extends object>(
    order: Order,
    { send, refused = 'Payment Failed', lost, ...options }: Options<Order> = {},
  ): Promise<Payment> => {
    const returnUrl = returnPage();
    const request = send ?? (paymentApi.ePaymentCreateOrder as unknown as NonNullable<typeof send>);
    setBusy(true);
    const answer = await request({ ...order, returnUrl })
      .catch((failure) => {
        if (isTold(failure)) throw failure;
        throw new Refusal(refusalOf(failure?.response?.data) ?? lost ?? failureText(failure));
      })
      .finally(() => setBusy(false));
    refuse(answer?.message, { 1063: 'Required quantity is not available' });
    const isTaken = hasCode(answer?.message, 1051) || isYes(answer?.status);
    if (!isTaken || !answer.url) {
      throw new Refusal(refusalOf(answer) ?? refused);
    }
    return open({ url: answer.url, returnUrl }, options);
  };

  /** Says so when a payment was not made, or may not have been. */
  const tell = async (
    payment: Payment,
    { silent, refused }: Options<never> = {},
    advice: TextKey = 'CheckBeforePayingAgain',
  ) => {
    // The person sees where they are back at before anything is read or said.
    await drawn();
    const { dispatch, getState } = getStore()!;
    const signedIn = isSignedIn(getState());
    if (signedIn) dispatch(getSavedCardsRequest({}));

    const buttons: [string] = [translate('Back')];
    const { outcome } = payment;
    if (outcome === 'unknown') {
      const title = translate('PaymentNotConfirmed');
      await ask({ status: 4, title, text: translate(advice), buttons });
      if (signedIn) void readUncertainLines();
    } else if (outcome !== 'paid' && !silent) {
      const text = outcome === 'refused' ? refused : undefined;
      await ask({ status: 4, title: translate(title[outcome]), text, buttons });
    }
    return payment;
  };

  return {
    busy,
    /** The two halves of `order`, for a payment that is already the only one. */
    create,
    tell,
    order: async <Order extends object = PaymentOrder>(order: Order, options?: Options<Order>) =>
      tell(await alone(() => create(order, options)), options as Options<never>),
    /** Pays an order of the markets, which shows among the orders and in no balance. */
    visit: async (page: GatewayVisit, options?: Options<never>) =>
      tell(await alone(() => open(page, options)), options, 'CheckOrdersBeforePayingAgain'),
  };
}
