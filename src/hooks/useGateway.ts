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
import { ask } from '#/utils/dialog';
import { refusalOf } from '#/utils/messages';
import { drawn } from '#/utils/onceDrawn';
import { gatewayOutcome, type GatewayPurchase, type Outcome } from '#/utils/paymentOutcome';
import { hasCode, isYes } from '#/utils/values';
import { useRouter } from './navigation';
import { alone, visited } from './onePayment';
import { useText } from './useText';

export interface GatewayResult {
  outcome: Outcome;
  /** The result that the gateway's page returned. */
  page?: PaymentResult;
}

interface Options<Order> {
  /** The service that takes the order, if it isn't the usual one. */
  send?: (order: Order & { returnUrl: string }) => Promise<PaymentOrderAnswer>;
  /** What is paid. It decides which answers of the gateway mean paid. */
  purchase?: GatewayPurchase;
  /** The screen shows the result itself. Only an unknown outcome still gets a dialog here. */
  silent?: boolean;
  /** Shown when the service refuses the order without a text of its own, and when the payment is refused. */
  refused?: string;
  /** Shown when the order gets no answer, in place of the technical reason. */
  lost?: string;
  /** What the user should do before they pay again, when the outcome is unknown. */
  advice?: TextKey;
  /** Finds the outcome in the order itself when the payment page did not say it. */
  look?: () => Promise<Outcome>;
  /** The route of the payment page, if a market has its own. */
  route?: 'TrindleGatePayment' | 'InstallMentTrindleGatePayment' | 'BiltroGatePayment';
}

/** A payment page, and how to recognise its result. */
export interface GatewayVisit {
  url: string;
  /** The address to which the page returns. */
  returnUrl: string;
  /** Form fields to open the page with, if it expects a form. */
  post?: Record<string, string>;
}

/** The page to which the bill service returns after an order of the markets is paid. */
export const billReturnPage = () => readablePage(AppConfig.biltroCallbackPage);

/** The titles of the dialogs that tell that nothing was paid. */
const titles = {
  cancelled: 'PaymentCancelled',
  refused: { words: 'Payment Failed' },
} as const;

/**
 * Payments at the gateway. `order` creates an order and has it paid; `visit` opens a payment page that
 * another service has named. Both resolve to the outcome, and show a dialog when nothing was paid. `busy`
 * is true while a request runs, but not while the payment page is open.
 */
export function useGateway() {
  const translate = useText();
  const router = useRouter();
  const [busy, setBusy] = useState(false);

  const open = async (
    page: GatewayVisit,
    { purchase, route }: Options<never> = {},
  ): Promise<GatewayResult> => {
    const name = route ?? 'PaymentSecureSiteV2';
    const result = await visited(router.openForResult<PaymentResult>(name, { ...page }));
    return { outcome: gatewayOutcome(result, purchase), page: result };
  };

  const create = async <Order extends object>(
    order: Order,
    { send, refused = 'Payment Failed', lost, ...options }: Options<Order> = {},
  ): Promise<GatewayResult> => {
    const returnUrl = returnPage();
    const request = send ?? (paymentApi.ePaymentCreateOrder as unknown as NonNullable<typeof send>);
    setBusy(true);
    const answer = await request({ ...order, returnUrl })
      .catch((failure) => {
        if (isTold(failure)) throw failure;
        throw new Refusal(refusalOf(failure?.response?.data) ?? lost ?? failureText(failure));
      })
      .finally(() => setBusy(false));
    refuse(answer?.message, { 1063: { words: 'Required quantity is not available' } });
    const isTaken = hasCode(answer?.message, 1051) || isYes(answer?.status);
    if (!isTaken || !answer.url) {
      throw new Refusal(refusalOf(answer) ?? refused);
    }
    return open({ url: answer.url, returnUrl }, options);
  };

  /** Shows a dialog when a payment was not made, or when that is unknown. */
  const tell = async (
    payment: GatewayResult,
    { silent, refused, advice = 'CheckBeforePayingAgain', look }: Options<never> = {},
  ): Promise<GatewayResult> => {
    // Draw the screen to which the user returns before anything is loaded or shown.
    await drawn();
    const { dispatch, getState } = getStore()!;
    const signedIn = isSignedIn(getState());
    if (signedIn) dispatch(getSavedCardsRequest({}));

    const buttons: [string] = [translate('Back')];
    let { outcome } = payment;
    if (outcome === 'unknown' && look) {
      setBusy(true);
      outcome = await look().catch(() => outcome);
      setBusy(false);
    }
    if (outcome === 'unknown') {
      const title = translate('PaymentNotConfirmed');
      await ask({ kind: 'warning', title, text: translate(advice), buttons });
      if (signedIn) void readUncertainLines();
    } else if (outcome !== 'paid' && !silent) {
      const text = outcome === 'refused' ? refused : undefined;
      await ask({ kind: 'warning', title: translate(titles[outcome]), text, buttons });
    }
    return { ...payment, outcome };
  };

  return {
    busy,
    /** The two halves of `order`, for a caller that uses `alone` itself. */
    create,
    tell,
    order: async <Order extends object = PaymentOrder>(order: Order, options?: Options<Order>) =>
      tell(await alone(() => create(order, options)), options as Options<never>),
    /**
     * Pays an order of the markets. The user finds it among their orders, not in a
     * balance, so the advice differs.
     */
    visit: async (page: GatewayVisit, options?: Options<never>) =>
      tell(await alone(() => open(page, options)), {
        advice: 'CheckOrdersBeforePayingAgain',
        ...options,
      }),
  };
}
