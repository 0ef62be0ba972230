import { translate } from '#/i18n/i18n';
import { Refusal } from '#/utils/answers';
import { NavigationService } from '#/utils/navigationService';

interface OpenPayment {
  ended: Promise<unknown>;
  /** The key of the page that asks for a code or a PIN: until it has an answer nothing is paid. */
  proof?: string;
}

let open: OpenPayment | undefined;

/** Waits for the person's code or PIN, on the page that has just opened for it. */
export async function proven<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const payment = open;
  if (payment) payment.proof = NavigationService.getCurrentRoute()?.key;
  try {
    return await answer;
  } finally {
    if (payment) payment.proof = undefined;
  }
}

/** A code or PIN page that another page covers is closed, and its payment ends with it. */
async function endCovered() {
  const payment = open;
  const proof = payment?.proof;
  if (!proof || proof === NavigationService.getCurrentRoute()?.key) return;
  // Once is enough: going back is heard here, too.
  payment.proof = undefined;
  NavigationService.held()?.back(proof);
  await payment.ended;
}

/** Resolves once no payment is under way. */
export async function paymentsEnded() {
  const stop = NavigationService.watch(() => void endCovered());
  await endCovered();
  while (open) await open.ended;
  stop();
}

/**
 * One payment at a time, in the whole app: of two, one would never be told how it went. It lasts while its
 * request is under way, its code or PIN page in front, or the gateway's page open.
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
