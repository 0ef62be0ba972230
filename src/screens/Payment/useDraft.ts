import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { useAppSelector } from '#/hooks/useAppStore';
import { areLinesKnown, readEntry } from '#/store/selectors';
import { lineView } from '#/utils/lineView';
import { type Method, methods, payingLine } from '#/utils/paymentMethods';
import { sameNumber } from '#/utils/values';
import type { Handed } from './SegmentScreen';

interface Options {
  /** All lines of the user. One of them may pay from its e-wallet. */
  lines: SubscriberLine[];
  /** Those that can be paid for. */
  cards: SubscriberLine[];
  /** What another screen has passed along. */
  handed?: Handed;
  /**
   * Whether the form starts with "Me". Only for a page that shows something under "Me" to users without a card. On the
   * others, "Me" can be chosen if there is a card, or if the lines are still being read.
   */
  startsForMe?: boolean;
}

/** What was entered, and for whom: the number of an own line, "" for one that is still being read, or "other". */
interface Kept<Entry> {
  for?: string;
  entry: Partial<Entry>;
  /** The line whose e-wallet was chosen. */
  wallet?: string;
}
const nothing = { entry: {}, wallet: undefined };

const withNumber = (lines: SubscriberLine[], number: unknown) =>
  lines.find(({ msisdn }) => sameNumber(msisdn, number));

/**
 * What the user has entered in a payment form, and for whom they pay.
 *
 * An entry counts only for the line that it was made for: after a swipe the next line has a form of its own, and on
 * the way back the entry is there again. From the first entry on, the form stays with the line in view, whatever lines
 * are loaded later, and an e-wallet that was chosen stays the one that pays.
 */
export function useDraft<Entry extends object>({ lines, cards, handed, startsForMe }: Options) {
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  /** "Me" or "Other". Undefined until the user has decided. */
  const [decided, decide] = useState(handed?.msisdn ? false : undefined);
  const [number, setNumber] = useState(handed?.msisdn ?? '');
  /** The line that the user has swiped to or entered something for. Before that, it is the selected one. */
  const [held, setHeld] = useState<unknown>();
  const [last, setLast] = useState<Kept<Entry>>(nothing);

  const isKnown = useAppSelector(areLinesKnown);
  const isSelectedRead = useAppSelector((state) => isKnown || !!readEntry(state, selected));
  // What was typed while the lines were being read is meant for the selected one, not for the one that is read first.
  const first = last.for !== '' || isSelectedRead ? cards[0] : undefined;
  const line = withNumber(cards, held) ?? withNumber(cards, selected) ?? first;
  const own = line?.msisdn ?? '';
  const forMe =
    startsForMe === undefined
      ? decided !== false && (cards.length > 0 || !isKnown)
      : (decided ?? startsForMe);
  const target = forMe ? own : 'other';
  const { entry, wallet }: Kept<Entry> = last.for === target ? last : nothing;

  const chosenPayer = wallet ? withNumber(lines, wallet) : undefined;
  // No other wallet takes the place of the selected line's: it would change behind the open list of methods.
  const usualPayer = isSelectedRead ? payingLine(lines, selected) : undefined;
  const payer = chosenPayer ? lineView(chosenPayer) : usualPayer;
  const isPayerGone = !!wallet && !chosenPayer;

  const stay = (next: boolean) => {
    decide(next);
    if (next) setHeld(line?.msisdn);
  };
  if (last.for === '' && target) {
    stay(forMe);
    // The line shows only now. So the user must choose the method again, and no press pays before they have seen it.
    setLast({ for: target, entry: { ...last.entry, method: undefined } });
    // The entry was made for "Me", so a number that was typed before that doesn't count for it.
    if (!forMe) setNumber('');
  }
  return {
    /** Whether the purchase is for one of the user's own lines. */
    forMe,
    /** The own line in view. */
    line,
    /** The other number, as typed. */
    number,
    /** The number that the purchase is for. */
    recipient: forMe ? own : number,
    /** The line whose e-wallet can pay. */
    payer,
    entry: isPayerGone ? { ...entry, method: undefined } : entry,
    /** The user has typed or chosen something. */
    enter(change: Partial<Entry> & { method?: Method }) {
      stay(forMe);
      const byWallet = change.method === methods.eWallet;
      setLast((before) => {
        const kept = before.for === target ? before : nothing;
        return {
          for: target,
          entry: { ...kept.entry, ...change },
          wallet: 'method' in change ? (byWallet ? payer?.number : undefined) : kept.wallet,
        };
      });
    },
    /** The user has swiped to another line. */
    show: ({ msisdn }: SubscriberLine) => setHeld(msisdn),
    /** The user has changed between "Me" and "Other". `entry` is what stays. */
    turn(next: boolean, entry: Partial<Entry> = {}) {
      stay(next);
      setLast({ for: next ? own : 'other', entry });
    },
    /** The user has typed or picked the other number. */
    type(digits: string) {
      decide(false);
      setNumber(digits);
    },
  };
}
