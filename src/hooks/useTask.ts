import { useEffect, useLayoutEffect, useRef, useState } from 'react';

import { translate } from '#/i18n/i18n';
import { failureText, isTold, isTurnedDown, Refusal, Unconfirmed, Warning } from '#/utils/answers';
import { ask } from '#/utils/dialog';

/** Says what went wrong and resolves to yes when the person wants to try again. */
export async function askAgain(
  failure: unknown,
  mayRetry = true,
  back = translate('Back'),
): Promise<boolean> {
  if (isTold(failure)) return false;
  const retry = mayRetry && !(failure instanceof Unconfirmed);
  const warns = failure instanceof Warning;
  const pressed = await ask({
    status: warns ? 4 : 0,
    title: translate(warns ? 'Warning' : 'Error'),
    text: failureText(failure),
    buttons: retry ? [translate('Retry'), back] : [back],
  });
  return retry && pressed === 0;
}

interface Options {
  /**
   * What follows a failure: a dialog, one that offers to try again, or the screen's own way. "retryLost"
   * offers that only where no answer has come: the same request would be turned down again. "quiet" is for
   * what nobody has pressed a button for; a `Refusal` is shown all the same.
   */
  onFailure?: 'dialog' | 'retry' | 'retryLost' | 'quiet' | ((text: string) => void);
  /** Follows the "Back" of the dialog, where the screen is nothing without the answer. */
  leave?: () => void;
  /** The caption of that way out, where it has one of its own. */
  exit?: string;
}

/**
 * One request of a screen: `const [pay, paying] = useTask(async () => …)`. While it runs, `paying`
 * shows the busy overlay and a second tap does nothing. It always ends, and what went wrong becomes
 * a text.
 */
export function useTask<Args extends unknown[]>(
  work: (...args: Args) => Promise<void>,
  options: Options = {},
): [run: (...args: Args) => Promise<void>, busy: boolean] {
  const [busy, setBusy] = useState(false);
  // `run` stays the same, so that a screen isn't drawn anew each time the indicator comes and goes.
  const latest = useRef({ work, options });
  useLayoutEffect(() => void (latest.current = { work, options }));
  const running = useRef(false);
  const mounted = useRef(true);

  useEffect(() => {
    mounted.current = true;
    return () => void (mounted.current = false);
  }, []);

  const show = (next: boolean) => mounted.current && setBusy(next);

  /** Resolves to yes when the work is to be done again. */
  const explain = async (failure: unknown) => {
    // A refusal counts even when the screen has gone meanwhile: it may be about money.
    const refused = failure instanceof Refusal;
    const { onFailure = 'dialog', leave, exit } = latest.current.options;
    if (!refused && !mounted.current) return false;
    if (typeof onFailure === 'function' && !refused) {
      onFailure(failureText(failure));
      return false;
    }
    if (onFailure === 'quiet' && !refused) return false;
    const mayRetry = onFailure === 'retry' || (onFailure === 'retryLost' && !isTurnedDown(failure));
    const again = await askAgain(failure, mayRetry && mounted.current, exit);
    if (failure instanceof Unconfirmed) void failure.readAgain?.();
    if (!again && mounted.current) leave?.();
    return again;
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
      } catch (failure) {
        show(false);
        again = await explain(failure);
      }
    }
    running.current = false;
    show(false);
  };

  return [run, busy];
}
