import { NavigationRouteContext } from '@react-navigation/native';
import { use, useLayoutEffect, useRef, useState } from 'react';

import { translate } from '#/i18n/i18n';
import { failureText, isTold, isTurnedDown, Refusal, Unconfirmed, Warning } from '#/utils/answers';
import { ask, type Question } from '#/utils/dialog';
import { NotPaid } from '#/utils/paymentOutcome';
import { useRouter } from './navigation';
import { useMounted } from './useMounted';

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

interface Options {
  /**
   * What happens after a failure: a dialog, a dialog with "Retry", or a function of the screen. "retryLost"
   * offers "Retry" only when no answer came, because the service would refuse the same request again.
   * "quiet" shows nothing, for work that the user did not start; a `Refusal` is shown all the same.
   */
  onFailure?: 'dialog' | 'retry' | 'retryLost' | 'quiet' | ((text: string) => void);
  /**
   * The work only reads what the screen shows, so its failure ends with the screen. The refusal of anything else is
   * news, which the user reads wherever they are.
   */
  reads?: boolean;
  /** Called after "Back" in the dialog, for a screen that is useless without the answer. */
  leave?: () => void;
  /** Reads the page again, after a service has refused or may have changed something. */
  reload?: () => unknown;
  /** What the dialog's button says in place of "Back". */
  exit?: string;
}

/**
 * Runs one request of a screen: `const [pay, paying] = useTask(async () => …)`. While it runs, `paying` is
 * true for the busy overlay, and a second tap does nothing. `paying` always becomes false again, and the
 * user reads what went wrong. A third value has that text until the next run succeeds, for what the screen
 * shows in place of its content.
 */
export function useTask<Args extends unknown[]>(
  work: (...args: Args) => Promise<void>,
  options: Options = {},
): [run: (...args: Args) => Promise<void>, busy: boolean, failure: string | undefined] {
  const [busy, setBusy] = useState(false);
  const [failure, setFailure] = useState<string>();
  // `run` stays the same function, so that a screen isn't drawn again each time `busy` changes.
  const latest = useRef({ work, options });
  const from = use(NavigationRouteContext)?.key;
  const router = useRouter();
  useLayoutEffect(() => void (latest.current = { work, options }));
  const running = useRef(false);
  const mounted = useMounted();

  const show = (next: boolean) => mounted.current && setBusy(next);

  /** Shows the failure. Resolves to true when the work must run again. */
  const explain = async (failure: unknown) => {
    const { onFailure = 'dialog', reads, leave, reload, exit } = latest.current.options;
    const refused = failure instanceof Refusal;
    const isNews = !reads && (refused || isTurnedDown(failure));
    if (!isNews && !mounted.current) return false;
    if (typeof onFailure === 'function' && !refused) {
      onFailure(failureText(failure));
      return false;
    }
    if (onFailure === 'quiet' && !refused) return false;
    const canRetry = onFailure === 'retry' || (onFailure === 'retryLost' && !isTurnedDown(failure));
    const isInFront = router.isInFront();
    // "Retry" would make news wait until the user comes back to this screen.
    const canAsk = mounted.current && (isInFront || !isNews);
    const mayRetry = canRetry && canAsk && !(failure instanceof Unconfirmed);
    const asks = mayRetry || (leave && mounted.current && isInFront);
    const about = isNews && !asks ? 'app' : 'screen';
    const again = await askAgain(failure, { mayRetry, exit, from, about });
    // If this reading fails, too, the screen reads its content again when it comes to the front.
    const mayHaveChanged = failure instanceof Unconfirmed || isTurnedDown(failure);
    if (!again && mayHaveChanged) void Promise.resolve(reload?.()).catch(() => {});
    if (again === false && mounted.current) leave?.();
    return !!again;
  };

  const run = async (...args: Args) => {
    if (running.current) return;
    running.current = true;
    let again = true;
    while (again) {
      again = false;
      show(true);
      try {
        await latest.current.work(...args);
        if (mounted.current) setFailure(undefined);
      } catch (thrown) {
        show(false);
        if (mounted.current) setFailure(failureText(thrown));
        again = await explain(thrown);
      }
    }
    running.current = false;
    show(false);
  };

  return [run, busy, failure];
}
