import { NavigationRouteContext } from '@react-navigation/native';
import { use, useLayoutEffect, useRef, useState } from 'react';

import { failureText, isTurnedDown, Refusal, Unconfirmed } from '#/utils/answers';
import { askAgain } from './askAgain';
import { useRouter } from './navigation';
import { useMounted } from './useMounted';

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
    // A service has refused the work, or may have done it.
    const mayHaveChanged = refused || isTurnedDown(failure);
    const isNews = !reads && mayHaveChanged;
    if (!isNews && !mounted.current) return false;
    if (typeof onFailure === 'function' && !refused) {
      onFailure(failureText(failure));
      return false;
    }
    if (onFailure === 'quiet' && !refused) return false;
    const canRetry =
      (onFailure === 'retry' && !(failure instanceof Unconfirmed)) ||
      (onFailure === 'retryLost' && !mayHaveChanged);
    const isHere = mounted.current && router.isInFront();
    // News waits for this screen only if the user sees it now, and can decide something there.
    const about = isNews && !(isHere && (canRetry || leave)) ? 'app' : 'screen';
    const mayRetry = canRetry && about === 'screen';
    const again = await askAgain(failure, { mayRetry, exit, from, about });
    // If this reading fails, too, the screen reads its content again when it comes to the front.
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
