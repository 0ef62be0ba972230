import type { ApiAnswer } from '#/api/client';
import {
  paymentApi,
  type PaymentOrder,
  type PaymentOrderAnswer,
  type PaymentResult,
  type WalletAnswer,
} from '#/api/paymentApi';
import { AppConfig } from '#/config/appConfig';
import { translate } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import { readablePage, returnPage } from '#/platform/returnPage';
import {
  failureText,
  isTold,
  isTurnedDown,
  made,
  noByCode,
  noWith,
  Refusal,
  refuse,
  says,
  Unconfirmed,
} from '#/utils/answers';
import { refusalOf } from '#/utils/messages';
import type { Params } from '#/utils/navigationService';
import { gatewayOutcome, type GatewayPurchase, NotPaid } from '#/utils/paymentOutcome';
import { hasCode, isYes } from '#/utils/values';
import type { AskingPage, PaymentPage } from '../navigation';

/** A payment page, and how to recognise its result. */
export interface GatewayVisit {
  url: string;
  /** The address to which the page returns. */
  returnUrl: string;
  /** Form fields to open the page with, if it expects a form. */
  post?: Record<string, string>;
}

/** The pages that a payment opens. Both steps resolve to undefined when the user leaves the page without a result. */
export interface Steps {
  /** A page for a code, a PIN or a last look. Nothing is paid there. */
  open<Result>(page: AskingPage, params?: Params): Promise<Result | undefined>;
  visit(visit: GatewayVisit, page?: PaymentPage): Promise<PaymentResult | undefined>;
}

/**
 * A way to pay. Returns the service's yes, or throws a `Refusal` or `Unconfirmed`. Undefined: the user left before
 * anything could be paid, or the page itself tells what has happened.
 */
export type Way<Answer> = (steps: Steps) => Promise<Answer | undefined>;

interface Ordering<Order> {
  /** The service that takes the order, if it isn't the usual one. */
  send?: (order: Order & { returnUrl: string }) => Promise<PaymentOrderAnswer>;
  /** Shown when the service refuses the order without words of its own. */
  refused?: string;
  /** Shown when the order gets no answer, in place of the technical reason. */
  lost?: string;
}

interface Reading {
  /** What is paid. It decides which answers of the gateway mean paid. */
  purchase?: GatewayPurchase;
  /** Shown below the title when the payment page has refused. */
  refused?: string;
  /** What the user should do before they pay again, when the result is unknown. */
  advice?: TextKey;
}

/** Creates an order and returns its payment page. An order costs nothing until it is paid there. */
export async function orderPage<Order extends object>(
  order: Order,
  { send, refused = 'Payment Failed', lost }: Ordering<Order> = {},
): Promise<GatewayVisit> {
  const returnUrl = returnPage();
  const request = send ?? (paymentApi.ePaymentCreateOrder as unknown as NonNullable<typeof send>);
  const answer = await request({ ...order, returnUrl }).catch((failure) => {
    if (isTold(failure)) throw failure;
    const text = isTurnedDown(failure) ? undefined : lost;
    throw new Refusal(text ?? failureText(failure));
  });
  refuse(answer?.message, { 1063: { words: 'Required quantity is not available' } });
  const isCreated = hasCode(answer?.message, 1051) || isYes(answer?.status);
  if (!isCreated || !answer.url) throw new Refusal(refusalOf(answer) ?? refused);
  return { url: answer.url, returnUrl };
}

/** Neither the payment page nor the service has said whether the payment was made. */
export const unclear = (advice: TextKey = 'CheckBeforePayingAgain') =>
  new Unconfirmed(translate(advice), translate('PaymentNotConfirmed'));

/** Returns the result of a payment page if it means paid. */
export function paidBy(
  result: PaymentResult | undefined,
  { purchase, refused, advice }: Reading = {},
): PaymentResult {
  const outcome = gatewayOutcome(result, purchase);
  if (outcome === 'paid') return result!;
  if (outcome === 'unknown') throw unclear(advice);
  throw new NotPaid(outcome, outcome === 'refused' ? refused : undefined);
}

/** By card or online banking, at the gateway's page. */
export const atGateway =
  <Order extends object = PaymentOrder>(
    order: Order,
    options: Ordering<Order> & Reading = {},
  ): Way<PaymentResult> =>
  async ({ visit }) =>
    paidBy(await visit(await orderPage(order, options)), options);

/** How a service that takes the payment itself says yes and no. */
interface Answers<Answer> {
  /** Whether the answer is its yes. By default, a good status is, and for `fromWallet` a code of the e-wallet. */
  isPaid?: (answer: Answer) => unknown;
  /** How it says no: `noWith`, `noByCode` or `marketNo`. */
  no?: Parameters<typeof made>[2];
}

/** For a service whose result codes are all known: this one means paid, and any other one is a no. */
export const paidWith = (code: number, refused?: string) => ({
  isPaid: ({ message }: ApiAnswer) => hasCode(message, code),
  no: noByCode(refused),
});

interface Directly<Answer> extends Answers<Answer> {
  /** What the user should do before they try again, when the result is unknown. */
  advice?: TextKey;
}

/** By one request, for example from the balance of a line. */
export const directly =
  <Answer extends ApiAnswer>(
    send: () => Promise<Answer>,
    { isPaid, no, advice = 'LineNotConfirmed' }: Directly<Answer> = {},
  ): Way<Answer> =>
  () =>
    made(send(), isPaid, no, () => new Unconfirmed(translate(advice)));

interface ByWallet<Answer> extends Answers<Answer> {
  /** The line whose e-wallet pays. */
  payer: string;
  /** What is paid and for whom, such as "RM 30.00 → 60123456789". The page for the code shows it. */
  subject: string;
  send: () => Promise<Answer>;
}

/** From the e-wallet of a line. First the user enters a code that is sent to that line. */
export const fromWallet =
  <Answer extends ApiAnswer = WalletAnswer>({
    payer,
    subject,
    send,
    isPaid = (answer) => says(answer, 8003, 8013, 8015),
    no = noWith('TopUp failed'),
  }: ByWallet<Answer>): Way<Answer> =>
  async ({ open }) => {
    const page = { verifyEWallet: true, msisdn: payer, subject };
    const code = await open<{ verified?: boolean }>('VerifyAccount', page);
    if (!code?.verified) return undefined;
    return made(send(), isPaid, no, () => unclear('WalletNotConfirmed'));
  };

interface ByPin<Order, Answer> extends Answers<Answer> {
  order: Order;
  /** As for an e-wallet. The page for the PIN shows it. */
  subject: string;
  send: (order: Order & { pin: string }) => Promise<Answer>;
}

/** The user confirms the payment with their PIN, which is sent with the order. */
export const withPin =
  <Order extends object, Answer extends ApiAnswer = WalletAnswer>({
    order,
    subject,
    send,
    ...answers
  }: ByPin<Order, Answer>): Way<Answer> =>
  async (steps) => {
    const page = { verifyPIN: true, payload: order, subject };
    const signed = await steps.open<Order & { pin: string }>('PIN', page);
    return signed && directly(() => send(signed), answers)(steps);
  };

/** The page to which the bill service returns after an order of the markets is paid. */
export const billReturnPage = () => readablePage(AppConfig.biltroCallbackPage);
