import { translate } from '#/i18n/i18n';
import { Refusal } from './answers';
import { NavigationService } from './navigationService';

/**
 * The rules that every payment in the app follows:
 * - One payment at a time: with two, the user would never see the result of one. A payment is open while its
 *   request runs, while its code or PIN page is in front, or while the gateway's page is open.
 * - It counts as open until the user has read its result. The end of the session waits for that.
 * - A page that covers a payment doesn't end it, so that the way back from a message leads to it. But when
 *   another payment begins, or the session has ended, the covered page closes as if the user had left it.
 */

interface OpenPayment {
  ended: Promise<unknown>;
  /**
   * The page that the payment has opened. The user pays at the gateway's page. Nothing is paid before they
   * have answered on a page that asks for a code, a PIN or a new sign-in.
   */
  page?: { key?: string; takesMoney: boolean };
}

let open: OpenPayment | undefined;

/** Waits for the result of the page that the payment has just opened. */
const answerOf =
  (takesMoney: boolean) =>
  async <Answer>(answer: Promise<Answer>): Promise<Answer> => {
    const payment = open;
    const page = { key: NavigationService.getCurrentRoute()?.key, takesMoney };
    // Another request may ask for a new sign-in while the payment has its page open. Then that page still counts.
    if (payment && (takesMoney || !payment.page)) payment.page = page;
    try {
      return await answer;
    } finally {
      if (payment?.page === page) payment.page = undefined;
    }
  };

/** For a page that asks for a code, a PIN or a new sign-in. */
export const whileOnCodePage = answerOf(false);
/** For the gateway's page. */
export const whileOnPaymentPage = answerOf(true);

/**
 * When another page covers the payment's page, closes that page and ends the payment. Resolves to true when
 * something may have been paid there, so that the user must first read how it ended.
 */
async function endCovered(isSessionOver = false): Promise<boolean> {
  const payment = open;
  const page = payment?.page;
  if (!page?.key) return false;
  // Without a session no code or PIN can be checked, so their page closes even when it is in front.
  const mayStay = page.takesMoney || !isSessionOver;
  if (mayStay && page.key === NavigationService.getCurrentRoute()?.key) return false;
  // Going back calls this function again; the page must be closed only once.
  payment!.page = undefined;
  NavigationService.held()?.back(page.key);
  await payment!.ended;
  return page.takesMoney;
}

/** The payments that still run, from the press until the user has read how they ended. */
const untold = new Set<Promise<unknown>>();

export function untilTold<Result>(payment: Promise<Result>): Promise<Result> {
  untold.add(payment);
  return payment.finally(() => untold.delete(payment));
}

/** Whether anything still runs, or the user has yet to read how it ended. */
export const isAnyUntold = () => untold.size > 0;

/** Resolves when no payment is open any more and the user knows how the last one ended. */
export async function paymentsEnded() {
  const stop = NavigationService.watch(() => void endCovered(true));
  await endCovered(true);
  while (open) await open.ended;
  stop();
  await Promise.allSettled(untold);
}

/** Makes a payment, unless another one is open. */
export async function alone<Result>(pay: () => Promise<Result>): Promise<Result> {
  // The user now reads how the covered payment ended. The next press pays.
  if (await endCovered()) throw { isTold: true };
  if (open) throw new Refusal(translate('PaymentStillOpen'));
  let end = () => {};
  open = { ended: new Promise<void>((resolve) => (end = resolve)) };
  try {
    return await pay();
  } finally {
    open = undefined;
    end();
  }
}
