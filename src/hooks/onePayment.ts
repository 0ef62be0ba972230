import { translate } from '#/i18n/i18n';
import { Refusal } from '#/utils/answers';
import { NavigationService } from '#/utils/navigationService';

interface OpenPayment {
  ended: Promise<unknown>;
  /** The key of the page that asks for a code or a PIN. Nothing is paid before the user has answered there. */
  proof?: string;
}

let open: OpenPayment | undefined;

/** Waits for the result of the code or PIN page that has just opened. */
export async function proven<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const payment = open;
  if (payment) payment.proof = NavigationService.getCurrentRoute()?.key;
  try {
    return await answer;
  } finally {
    if (payment) payment.proof = undefined;
  }
}

/** When another page covers the code or PIN page, closes that page and ends its payment. */
async function endCovered(inFrontToo = false) {
  const payment = open;
  const proof = payment?.proof;
  if (!proof || (!inFrontToo && proof === NavigationService.getCurrentRoute()?.key)) return;
  // Going back calls this function again; the page must be closed only once.
  payment.proof = undefined;
  NavigationService.held()?.back(proof);
  await payment.ended;
}

/**
 * Resolves when no payment is open any more. The session is over by then, and without it no code or
 * PIN can be checked: their page is closed even when it is in front.
 */
export async function paymentsEnded() {
  const stop = NavigationService.watch(() => void endCovered(true));
  await endCovered(true);
  while (open) await open.ended;
  stop();
}

/**
 * Allows only one payment at a time in the whole app: with two, the user would never see the result
 * of one. A payment is open while its request runs, while its code or PIN page is in front, or
 * while the gateway's page is open.
 */
export async function alone<Result>(pay: () => Promise<Result>): Promise<Result> {
  await endCovered();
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
