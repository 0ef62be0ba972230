import { translate } from '#/i18n/i18n';
import { Refusal } from '#/utils/answers';

let open: Promise<unknown> | undefined;

/** Resolves once no payment is under way. */
export const paymentsEnded = () => open ?? Promise.resolve();

/** One payment at a time, in the whole app: of two, one would never be told how it went. */
export async function alone<Result>(pay: () => Promise<Result>): Promise<Result> {
  if (open) throw new Refusal(translate('PaymentStillOpen'));
  const payment = pay();
  open = payment.catch(() => {});
  try {
    return await payment;
  } finally {
    open = undefined;
  }
}
