import type { ReactNode } from 'react';

import { translate } from '#/i18n/i18n';
import { NavigationService } from './navigationService';
import { observable } from './observable';

export type DialogKind =
  | 'error'
  | 'success'
  | 'surprise'
  | 'update'
  | 'warning'
  | 'newPassword'
  | 'verified'
  | 'picture'
  | 'ekycSuccess'
  | 'ekycFailure'
  | 'downgrade'
  | 'pending';

/** A question to the user. Its texts show unchanged. */
export interface Question {
  /** What the dialog is about. The kind picks the picture above the title. */
  kind?: DialogKind;
  title?: string;
  text?: string;
  /** Shown in place of the standard picture, only with the kind "picture". */
  image?: ReactNode;
  /** Shown below the text: a large amount, a box to tick. */
  extra?: ReactNode;
  /** One or two captions; the first is the main button. A dialog with a cross may have none. */
  buttons?: [] | [string] | [string, string];
  /** The colour of the buttons, if an area has its own. */
  color?: string;
  /**
   * "screen", the usual: the question waits while another screen covers its own one, and closes with it. "app": it
   * shows over any screen. All that tells of money does.
   */
  about?: 'screen' | 'app';
  /** The key of the screen that asks, if another one may be in front by now. */
  from?: string;
  /** Shows a cross in the corner. It closes the dialog, and `ask` then resolves to -1. */
  close?: boolean;
  /** Closes the question when it is out of date. */
  signal?: AbortSignal;
}

interface Waiting {
  id: number;
  question: Question;
  /** The key of the screen that the question belongs to, if it belongs to one. */
  screen?: string;
  answer: (button: number) => void;
  answered: Promise<number>;
}

const waiting = observable<Waiting[]>([]);
let asked = 0;

/** A question that belongs to a screen shows only over it, and closes with it. */
const isShown = ({ screen }: Waiting) =>
  !screen || screen === NavigationService.getCurrentRoute()?.key;

NavigationService.watch(() => {
  const front = NavigationService.getCurrentRoute();
  for (const entry of waiting.get()) {
    // A screen may ask while its navigator opens. Until then, only the navigator's own key is known.
    if (entry.screen && front?.around.includes(entry.screen)) entry.screen = front.key;
  }
  const gone = waiting
    .get()
    .filter(({ screen }) => screen && !NavigationService.held()?.isOpen(screen));
  gone.forEach(({ answer }) => answer(-1));
  if (waiting.get().some(({ screen }) => screen)) waiting.set([...waiting.get()]);
});

const wording = ({ kind, title, text, buttons }: Question) =>
  JSON.stringify([kind, title, text, buttons]);

/**
 * Shows the standard dialog and resolves to the number of the pressed button: 0 or 1. The result is -1 when nobody has
 * pressed a button: the question has closed with its screen, or by its cross. After a request, take `useAsk`.
 *
 * A question that its screen asks already is not shown twice: both callers get the same answer. This happens after a
 * quick second tap, or when two requests fail alike.
 */
export function ask(question: Question): Promise<number> {
  const { about = 'screen', from = NavigationService.getCurrentRoute()?.key } = question;
  const screen = about === 'screen' ? from : undefined;
  if (screen && NavigationService.held()?.isOpen(screen) === false) return Promise.resolve(-1);
  const same = waiting
    .get()
    .find((other) => other.screen === screen && wording(other.question) === wording(question));
  if (same) return same.answered;

  let resolve: (button: number) => void;
  const entry: Waiting = {
    id: ++asked,
    question,
    screen,
    answer(button) {
      waiting.set(waiting.get().filter((other) => other !== entry));
      resolve(button);
    },
    answered: new Promise((settle) => (resolve = settle)),
  };
  waiting.set([...waiting.get(), entry]);
  question.signal?.addEventListener('abort', () => entry.answer(-1));
  return entry.answered;
}

/** Asks a question that the user answers with "Yes" or "Back", and resolves to true for "Yes". */
export const confirm = async (question: Omit<Question, 'buttons'>) =>
  (await ask({ ...question, buttons: [translate('Yes'), translate('Back')] })) === 0;

/** For the dialog host, which draws one question at a time: the oldest one that may show now. */
export const dialogs = {
  subscribe: waiting.subscribe,
  get: () => waiting.get().find(isShown),
};
