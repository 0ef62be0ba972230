import type { ReactNode } from 'react';

import { NavigationService } from '#/utils/navigationService';

/** A question to the person, in texts that show as they are. */
export interface Question {
  status?: 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10;
  title?: string;
  text?: string;
  /** With status 7, what shows in place of the standard picture. */
  image?: ReactNode;
  /** Stands under the text: an amount that leads, a box to tick. */
  extra?: ReactNode;
  /** One or two captions; the first is the main one. A dialog with a cross may have none. */
  buttons?: [] | [string] | [string, string];
  /** The colour of the buttons, where an area has its own. */
  color?: string;
  /** It is not about the screen in front, and shows over any. */
  everywhere?: boolean;
  /** A cross in the corner closes the dialog, which then resolves to -1. */
  close?: boolean;
}

interface Waiting {
  question: Question;
  /** The key of the screen that a question with a choice belongs to. */
  screen?: string;
  answer: (button: number) => void;
  answered: Promise<number>;
}

let waiting: Waiting[] = [];
const listeners = new Set<() => void>();

function change(next: Waiting[]) {
  waiting = next;
  listeners.forEach((listener) => listener());
}

/** A choice shows only over the screen that it is about, and goes with that screen. */
const isShown = ({ screen }: Waiting) =>
  !screen || screen === NavigationService.getCurrentRoute()?.key;

NavigationService.watch(() => {
  const gone = waiting.filter(({ screen }) => screen && !NavigationService.held()?.isOpen(screen));
  gone.forEach(({ answer }) => answer(-1));
  if (waiting.some(({ screen }) => screen)) change([...waiting]);
});

const wording = ({ status, title, text, buttons }: Question) =>
  JSON.stringify([status, title, text, buttons]);

/**
 * Shows the standard dialog and resolves to the button pressed: 0 for the first, 1 for the second, -1 when a
 * choice has gone with its screen. What a quick second tap asks, or a second request that fails like the
 * first, is answered along with it.
 */
export function ask(question: Question): Promise<number> {
  const same = waiting.find((other) => wording(other.question) === wording(question));
  if (same) return same.answered;

  let resolve: (button: number) => void;
  const entry: Waiting = {
    question,
    screen:
      question.buttons?.length === 2 && !question.everywhere
        ? NavigationService.getCurrentRoute()?.key
        : undefined,
    answer(button) {
      change(waiting.filter((other) => other !== entry));
      resolve(button);
    },
    answered: new Promise((settle) => (resolve = settle)),
  };
  change([...waiting, entry]);
  return entry.answered;
}

/** What the one dialog host draws: the oldest question that waits and may show. */
export const dialogs = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  current: () => waiting.find(isShown),
};
