import { useEffect, useRef, useState } from 'react';

import type { TextKey } from '#/i18n/types';
import { extractExceptionMessage } from '#/utils/messages';
import { ask } from './dialog';
import { useText } from './useText';

/** Thrown by a task whose request was answered with a no; the text, or its key, is for the person. */
export class Refusal extends Error {}

/** Ends a task with the text that the table has for a result code; without one the task goes on. */
export function refuse(code: unknown, texts: Record<number, TextKey | (string & {})>) {
  const text = texts[Number(code)];
  if (text) throw new Refusal(text);
}

interface Options {
  /** A request that failed, as far as the screen shows it: in a dialog, not at all, or its own way. */
  onFailure?: 'dialog' | 'quiet' | ((text: string | undefined) => void);
}

/**
 * One request of a screen: `const [pay, paying] = useTask(async () => …)`. While it runs, `paying`
 * shows the busy overlay and a second tap does nothing. It always ends, and what went wrong becomes
 * a text. Only a `Refusal` is always shown.
 */
export function useTask<Args extends unknown[]>(
  work: (...args: Args) => Promise<void>,
  { onFailure = 'dialog' }: Options = {},
): [run: (...args: Args) => Promise<void>, busy: boolean] {
  const translate = useText();
  const [busy, setBusy] = useState(false);
  const running = useRef(false);
  const mounted = useRef(true);

  useEffect(() => {
    mounted.current = true;
    return () => void (mounted.current = false);
  }, []);

  const show = (text?: string) => {
    if (text) {
      void ask({ status: 0, title: translate('Error'), text, buttons: [translate('Back')] });
    }
  };

  const run = async (...args: Args) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await work(...args);
    } catch (failure) {
      const refused = failure instanceof Refusal;
      const text = refused ? translate(failure.message) : extractExceptionMessage(failure);
      // A refusal counts even when the screen has gone meanwhile: it may be about money.
      if (refused || (onFailure === 'dialog' && mounted.current)) show(text);
      else if (typeof onFailure === 'function') onFailure(text);
    } finally {
      running.current = false;
      if (mounted.current) setBusy(false);
    }
  };

  return [run, busy];
}
