import { useState } from 'react';

import type { PurchaseReward } from '#/api/paymentApi';
import type { TextKey } from '#/i18n/types';
import { getSavedCardsRequest } from '#/store/actions';
import { markLinesStale, readUncertainLines, refreshLines } from '#/store/lines';
import { forgetAmounts } from '#/store/lineTable';
import { isSignedIn } from '#/store/selectors';
import { getStore } from '#/store/store';
import { Unconfirmed } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { drawn } from '#/utils/onceDrawn';
import { alone, untilTold, whileOnCodePage, whileOnPaymentPage } from '#/utils/onePayment';
import { NotPaid } from '#/utils/paymentOutcome';
import type { LuckyDrawGameData } from '#/utils/queries';
import { askAgain } from '../askAgain';
import { useRouter } from '../navigation';
import { useGameOffer } from '../useGameOffer';
import { useMounted } from '../useMounted';
import { useReward } from '../useReward';
import { useTask } from '../useTask';
import { useText } from '../useText';
import type { Steps, Way } from './ways';

/** What is sold, and how the user is told. */
export interface Sale<Answer> {
  /**
   * How it is paid: one of the ways in `ways.ts`, or the page's own. For a choice between two ways, write
   * `pay<object>(…)`: their answers differ, and the compiler would expect those of the first one.
   */
  by: Way<Answer>;
  /** The numbers whose amounts change: those paid for, and the one that pays. */
  lines?: readonly unknown[];
  /** What is left of their season passes changes, too. */
  quotas?: boolean;
  /** Throws when this can't be sold any more. Runs before the payment, and again after a code or a PIN. */
  check?: () => Promise<unknown>;
  /**
   * The text for the user, if it isn't "Payment Successful". A function may also tell the user itself. It returns a
   * promise then, or undefined if there is nothing to tell.
   */
  success?: string | ((answer: Answer) => string | undefined | Promise<unknown>);
  /** The button below that text, if it isn't "OK". */
  button?: TextKey;
  /** Runs once the user has read that text, for example to offer a game. */
  after?: (answer: Answer) => unknown;
  /** Tells that nothing was paid, in place of the usual dialog, if the page is still in front. */
  unpaid?: (outcome: NotPaid['outcome']) => unknown;
}

/** What the user reads after a payment, if the page has no text of its own. In English in every language. */
const paid = { title: 'Success', text: 'Payment Successful' };

/** What can come with a payment. */
type Winnings = { reward?: PurchaseReward } & Partial<LuckyDrawGameData>;

interface Options {
  /** With "retry" the dialog of a refusal offers to start again. */
  onFailure?: 'dialog' | 'retry' | 'retryLost';
  /** The caption of the other button of that dialog, if it isn't "Back". */
  exit?: string;
  /**
   * Called with true after a payment, and with false when its result is unknown. The page must then forget what
   * was chosen, so that one more tap can't pay again.
   */
  clear?: (isPaid: boolean) => void;
  /** Leads on after a payment. If another page is in front by then, this one can only close. */
  leave?: () => void;
  /** Reads the page again after a refusal or an unknown result. */
  reload?: () => unknown;
}

/**
 * The one door to pay: `const { pay, paying } = usePayment()`, then `await pay({ by, lines, success })`.
 *
 * - One payment runs at a time, and a second press does nothing until the first one has ended.
 * - A payment ends in one of three ways. Yes: it is told, and the lines are read again. No: the service's own
 *   words are shown. Unknown: the user reads that it could not be confirmed, the choice is cleared, and no button
 *   sends it again.
 * - After a yes and after an unknown result, the amounts of `lines` count as unknown until they have been read.
 * - Nothing is concluded from other signs, such as a list that has changed.
 */
export function usePayment({ clear, leave, reload, ...failing }: Options = {}) {
  const translate = useText();
  const router = useRouter();
  const offerGame = useGameOffer();
  const tellReward = useReward();
  /** For the busy overlay. It covers the requests, but not the pages and dialogs in between. */
  const [paying, setPaying] = useState(false);

  /** False when a link has put another form into the same screen. */
  const mounted = useMounted();

  /** Until the page opens, nothing can have been paid. */
  const openPage: typeof router.openForResult = (page, params) => {
    if (!mounted.current || !router.isInFront()) throw new NotPaid('cancelled');
    return router.openForResult(page, params);
  };
  const stepsOf = (check: Sale<unknown>['check']): Steps => ({
    async open(page, params) {
      setPaying(false);
      const result = await whileOnCodePage(openPage<never>(page, params));
      setPaying(true);
      // It may have been sold or changed while the user was typing.
      if (result !== undefined) await check?.();
      return result;
    },
    async visit(visit, page = 'PaymentSecureSiteV2') {
      setPaying(false);
      const result = await whileOnPaymentPage(openPage<never>(page, { ...visit }));
      // Draw the page to which the user returns before anything is loaded or shown.
      await drawn();
      setPaying(true);
      const { dispatch, getState } = getStore()!;
      // The user may have saved a card on the payment page.
      if (isSignedIn(getState())) dispatch(getSavedCardsRequest({}));
      return result;
    },
  });

  /** Hides the amounts that a payment has changed, or may have, until they have been read again. */
  const readAgain = ({ lines, quotas }: Sale<any>, read: () => Promise<void>) => {
    if (!lines) return;
    forgetAmounts(lines, quotas);
    // On its next visit, the home also asks which lines there are.
    void markLinesStale();
    void read();
  };

  const tellPaid = async <Answer>(sale: Sale<Answer>, answer: Answer) => {
    const { success = paid.text, button = 'OK' } = sale;
    const text = typeof success === 'function' ? success(answer) : success;
    if (typeof text !== 'string') return text;
    const { reward } = answer as Winnings;
    const title = text === paid.text ? paid.title : translate('Success');
    const buttons: [string] = [translate(reward ? 'OK' : button)];
    return ask({ kind: 'success', title, text, buttons, about: 'app' });
  };

  /** Pays, and tells how it went. Resolves to the yes, and throws what the page itself has to tell. */
  const settle = async <Answer>(sale: Sale<Answer>): Promise<Answer | undefined> => {
    const { by, check, unpaid } = sale;
    setPaying(true);
    try {
      const answer = await alone(async () => {
        await check?.();
        return by(stepsOf(check));
      });
      setPaying(false);
      if (answer === undefined) return undefined;
      readAgain(sale, refreshLines);
      await tellPaid(sale, answer);
      return answer;
    } catch (failure) {
      setPaying(false);
      const isUnclear = failure instanceof Unconfirmed;
      // Here, `unpaid` and `useTask` tell every other no. On another page, the user must at least read it.
      const isHere = mounted.current && router.isInFront();
      if (isHere && !isUnclear && (unpaid || !(failure instanceof NotPaid))) throw failure;
      if (isUnclear) {
        clear?.(false);
        readAgain(sale, readUncertainLines);
      }
      await askAgain(failure, { mayRetry: false, about: 'app' });
      void reload?.();
      return undefined;
    }
  };

  const [pay] = useTask(
    async (sale: Sale<any>) => {
      // The end of the session waits until the user has read the result, but not for the questions after that.
      const answer = await untilTold(settle(sale)).catch(async (failure) => {
        if (!(failure instanceof NotPaid)) throw failure;
        await sale.unpaid!(failure.outcome);
      });
      if (!answer) return;
      const { reward, ...game } = answer as Winnings;
      const hasLeft = reward && (await tellReward(reward));
      if (!hasLeft) await offerGame(game);
      await sale.after?.(answer);
      clear?.(true);
      if (mounted.current) leave?.();
    },
    { ...failing, reload },
  );

  return { pay: pay as <Answer>(sale: Sale<Answer>) => Promise<void>, paying };
}
