import type { ReactNode } from 'react';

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
  /** A cross in the corner closes the dialog, which then resolves to -1. */
  close?: boolean;
}

interface Waiting {
  question: Question;
  answer: (button: number) => void;
  answered: Promise<number>;
}

let waiting: Waiting[] = [];
const listeners = new Set<() => void>();

function change(next: Waiting[]) {
  waiting = next;
  listeners.forEach((listener) => listener());
}

const wording = ({ status, title, text, buttons }: Question) =>
  JSON.stringify([status, title, text, buttons]);

/**
 * Shows the standard dialog and resolves to the button pressed: 0 for the first, 1 for the second. What a
 * quick second tap asks, or a second request that fails like the first, is answered along with it.
 */
export function ask(question: Question): Promise<number> {
  const same = waiting.find((other) => wording(other.question) === wording(question));
  if (same) return same.answered;

  let resolve: (button: number) => void;
  const entry: Waiting = {
    question,
    answer(button) {
      change(waiting.filter((other) => other !== entry));
      resolve(button);
    },
    answered: new Promise((settle) => (resolve = settle)),
  };
  change([...waiting, entry]);
  return entry.answered;
}

/** What the one dialog host draws: the oldest question that waits. */
export const dialogs = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  current: () => waiting[0],
};
