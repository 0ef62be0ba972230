import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { useAppSelector } from '#/hooks/useAppStore';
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
  /** Whether the form starts with an own line. By default it does if there is a card. */
  startsForMe?: boolean;
}

/** What was entered, and for whom: the number of an own line, or "other". */
type Kept<Entry> = Partial<Entry> & { for?: string; wallet?: string };

/**
 * What the user has entered in a payment form, and for whom they pay.
 *
 * An entry counts only for the line that it was made for: after a swipe the next line has a form of its own, and on
 * the way back the entry is there again. From the first entry on, the form stays with the line in view, whatever lines
 * are loaded later, and an e-wallet that was chosen stays the one that pays.
 */
export function useDraft<Entry extends object>({ lines, cards, handed, startsForMe }: Options) {
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  const [side, setSide] = useState<'me' | 'other' | undefined>(
    handed?.msisdn ? 'other' : undefined,
  );
  const [number, setNumber] = useState(handed?.msisdn ?? '');
  /** The line that the user has swiped to or entered something for. Before that, it is the selected one. */
  const [held, setHeld] = useState<unknown>();
  const [kept, setKept] = useState<Kept<Entry>>({});

  const line =
    cards.find(({ msisdn }) => sameNumber(msisdn, held)) ??
    cards.find(({ msisdn }) => sameNumber(msisdn, selected)) ??
    cards[0];
  const forMe = side ? side === 'me' : (startsForMe ?? cards.length > 0);
  const recipient = forMe ? String(line?.msisdn ?? '') : number;
  const target = forMe ? recipient : 'other';
  const entry: Kept<Entry> = kept.for === target ? kept : {};

  const wallet = lines.find(({ msisdn }) => sameNumber(msisdn, entry.wallet));
  const isWalletGone = !!entry.wallet && !wallet;
  const payer = wallet ? lineView(wallet) : payingLine(lines, selected);

  const stay = (forMe: boolean) => {
    setSide(forMe ? 'me' : 'other');
    if (forMe) setHeld(line?.msisdn);
  };
  return {
    /** Whether the purchase is for one of the user's own lines. */
    forMe,
    /** The own line in view. */
    line,
    /** The other number, as typed. */
    number,
    /** The number that the purchase is for. */
    recipient,
    /** The line whose e-wallet can pay. */
    payer,
    entry: (isWalletGone ? { ...entry, method: undefined } : entry) as Partial<Entry>,
    /** The user has typed or chosen something. */
    enter(change: Partial<Entry> & { method?: Method }) {
      stay(forMe);
      const byWallet = 'method' in change && {
        wallet: change.method === methods.eWallet ? payer?.number : undefined,
      };
      setKept(
        (before) =>
          ({
            ...(before.for === target ? before : undefined),
            ...change,
            ...byWallet,
            for: target,
          }) as Kept<Entry>,
      );
    },
    /** The user has swiped to another line. */
    show: ({ msisdn }: SubscriberLine) => setHeld(msisdn),
    /** The user has changed between "Me" and "Other". `entry` is what stays. */
    turn(next: boolean, entry: Partial<Entry> = {}) {
      stay(next);
      setKept({ ...entry, for: next ? String(line?.msisdn ?? '') : 'other' } as Kept<Entry>);
    },
    /** The user has typed or picked the other number. */
    type(digits: string) {
      setSide('other');
      setNumber(digits);
    },
  };
}
