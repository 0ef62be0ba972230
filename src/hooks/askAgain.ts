import { translate } from '#/i18n/i18n';
import { failureText, isTold, Refusal, Unconfirmed, Warning } from '#/utils/answers';
import { ask, type Question } from '#/utils/dialog';
import { NotPaid } from '#/utils/paymentOutcome';

interface Telling {
  /** Offers to try again. */
  mayRetry?: boolean;
  /** The caption of the other button, if it isn't "Back". */
  exit?: string;
  /** The key of the screen that the failure is about. The dialog waits until this screen is in front. */
  from?: string;
  /** "app" when the user must read it wherever they are. */
  about?: Question['about'];
  /** Closes the dialog when it is out of date. */
  signal?: AbortSignal;
}

/**
 * Shows what went wrong. Resolves to true when the user wants to try again, and to undefined when the dialog has closed
 * without an answer.
 */
export async function askAgain(
  failure: unknown,
  { mayRetry = true, exit = translate('Back'), ...place }: Telling = {},
): Promise<boolean | undefined> {
  if (isTold(failure)) return false;
  // After a lost answer, "Cancel" would sound as if it called the purchase off.
  const isLost = failure instanceof Unconfirmed;
  const back = isLost ? translate('Back') : exit;
  const retry = mayRetry && !isLost && !(failure instanceof NotPaid);
  const warns = failure instanceof Warning;
  const title = failure instanceof Refusal ? failure.title : undefined;
  const pressed = await ask({
    kind: warns ? 'warning' : 'error',
    title: title ?? translate(warns ? 'Warning' : 'Error'),
    text: failureText(failure),
    buttons: retry ? [translate('Retry'), back] : [back],
    ...place,
  });
  return pressed < 0 ? undefined : retry && pressed === 0;
}
