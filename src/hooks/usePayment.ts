import { useRef, useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import type { PaymentOrder, PurchaseReward, WalletAnswer } from '#/api/paymentApi';
import type { TextKey } from '#/i18n/types';
import { forgetAmounts, readUncertainLines, refreshLines } from '#/store/lines';
import { Refusal, Unconfirmed, Warning } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { refusalOf } from '#/utils/messages';
import { answerOutcome, type GatewayPurchase } from '#/utils/paymentOutcome';
import type { LuckyDrawGameData } from '#/utils/queries';
import { isYes, rm, sumOf } from '#/utils/values';
import { confirmed } from './confirmed';
import { findLine } from './findLine';
import { useRouter } from './navigation';
import { alone, proven } from './onePayment';
import { useGameOffer } from './useGameOffer';
import { useGateway } from './useGateway';
import { usePurchase } from './usePurchase';
import { useReward } from './useReward';
import { useText } from './useText';

/** Texts of a purchase that replace the general ones. */
interface Words {
  /** Shown when the service refuses without a text of its own. */
  refused?: string;
  /** Shown when an order gets no answer, in place of the reason. */
  lost?: string;
  /** Shown after the payment, above a button with the caption `button`. */
  success?: string;
  button?: TextKey;
}

/** How to read the answer to a payment without the gateway. */
interface Reading extends Omit<Words, 'success' | 'lost'> {
  /** What is paid and for whom, such as "RM 30.00 → 60123456789". The page for the code or the PIN shows it. */
  subject: string;
  /** The codes that mean paid. */
  paid?: number[];
  /** Shows a refusal as a warning. */
  warns?: boolean;
  /** Any code that doesn't mean paid is a refusal. Otherwise an unknown code leaves the outcome open. */
  onlyPaidIsYes?: boolean;
  /** A function, if the service may send a text of its own. */
  success: string | ((answer: WalletAnswer) => string);
}

/** The e-wallet of a line pays. First the user enters a code that is sent to that line. */
interface ByWallet extends Reading {
  payer: string;
  send: () => Promise<WalletAnswer>;
}

/** The user confirms the payment with their PIN, which is sent with the order. */
interface ByPin<Order extends object = any> extends Reading {
  order: Order;
  /** The line whose balance pays. */
  payer?: string;
  send: (order: Order & { pin: string }) => Promise<WalletAnswer>;
}

export interface PaymentRequest {
  purchase: GatewayPurchase;
  /**
   * The line to pay for. It must exist and, unless the gateway is used, have the type `userType`. `due` is
   * the bill that the user saw on the screen; `unknown` is the text for a number that has no line.
   */
  payee?: {
    msisdn: string;
    userType?: SubscriberLine['userType'];
    due?: number;
    unknown?: string;
  };
  by: PaymentOrder | ByWallet | ByPin;
  /** Only for an order at the gateway. The other ways to pay bring their own texts. */
  words?: Words;
}

/** Marks the amounts that a payment changes as unknown: those of the line paid for, and of the one that pays. */
function forget({ purchase, payee, by }: PaymentRequest) {
  const { msisdn }: { msisdn?: string } = 'order' in by ? by.order : by;
  const payer = 'payer' in by ? by.payer : undefined;
  forgetAmounts([payee?.msisdn, msisdn, payer], purchase === 'seasonPass');
}

interface Paid {
  title: string;
  text: string;
  button: TextKey;
  reward?: PurchaseReward;
  /** The game that the payment has won. */
  game?: Partial<LuckyDrawGameData>;
  /** A reward is told in place of the purchase, not after it. */
  onlyReward?: boolean;
}

interface Options {
  /**
   * Called with true after a payment, and with false when the outcome is unknown. The screen must then
   * forget what was chosen, so that one more tap can't order it again.
   */
  clear?: (isPaid: boolean) => void;
  /** Called after a payment if its screen is still in front. */
  onPaid?: () => void;
  /** With "retry" the dialog of a refusal offers to start again. */
  onFailure?: 'dialog' | 'retry';
  /** The caption of the other button of that dialog, if it isn't "Back". */
  exit?: string;
}

/**
 * Pays for something and shows the user the result: `const { pay, paying } = usePayment()`. A second tap
 * does nothing until the first payment has ended. After a payment all lines are read again.
 */
export function usePayment({ clear, onPaid, onFailure, exit }: Options = {}) {
  const translate = useText();
  const router = useRouter();
  const gateway = useGateway();
  const offerGame = useGameOffer();
  const tellReward = useReward();
  const [paying, setPaying] = useState(false);
  /** New amounts of a bill that the user has been told since it was shown, by number. */
  const told = useRef<Record<string, number>>({});

  /** Shows the busy overlay while a request runs, but not over the pages and dialogs in between. */
  const answerTo = <Answer>(request: Promise<Answer>) => {
    setPaying(true);
    return request.finally(() => setPaying(false));
  };

  /** Throws when the line can't be paid for, or when its bill is no longer the one on the screen. */
  const check = async (
    { msisdn, userType, due, unknown }: NonNullable<PaymentRequest['payee']>,
    checkType: boolean,
  ) => {
    const line = await answerTo(findLine(msisdn, unknown));
    if (checkType && userType && line.userType !== userType) {
      throw new Refusal(`Is not ${userType.toLowerCase()} account`);
    }
    if (userType === 'POSTPAID' && isYes(line.isFamily)) {
      throw new Refusal(translate('NoBillOfItsOwn'));
    }
    if (due !== undefined) await checkBill(msisdn, due, line.SubscriberInfo?.amountDue);
  };

  /** Throws when a part of the bill was paid since the user saw it, for example on another device. */
  const checkBill = async (msisdn: string, due: number, amountDue: unknown) => {
    // A credit is shown as a bill of 0.
    const now = Math.max(0, sumOf(amountDue));
    const hasFallen = now < Math.min(due, told.current[msisdn] ?? due);
    if (!hasFallen) return;
    told.current[msisdn] = now;
    await answerTo(refreshLines());
    throw new Refusal(
      now > 0 ? translate('BillHasChanged', { amount: rm(now) }) : translate('NothingIsDue'),
    );
  };

  const settle = async (
    request: Promise<WalletAnswer>,
    reading: Reading,
    unconfirmed?: string,
  ): Promise<Paid> => {
    const {
      paid = [8003, 8013, 8015],
      refused = 'TopUp failed',
      success,
      button = 'Back',
    } = reading;
    const answer = await answerTo(confirmed(request, readUncertainLines, unconfirmed));
    const outcome = answerOutcome(answer, paid, reading.onlyPaidIsYes);
    if (outcome === 'refused') {
      const text = refusalOf(answer) ?? refused;
      throw reading.warns ? new Warning(text) : new Refusal(text);
    }
    if (outcome === 'unknown') throw new Unconfirmed(unconfirmed, readUncertainLines);
    const { reward } = answer;
    const text = typeof success === 'string' ? success : success(answer);
    return { title: translate('Success'), text, button: reward ? 'OK' : button, reward };
  };

  const payFromWallet = async (
    by: ByWallet,
    payee: PaymentRequest['payee'],
  ): Promise<Paid | undefined> => {
    const page = { verifyEWallet: true, msisdn: by.payer, subject: by.subject };
    const tac = await proven(router.openForResult<{ verified?: boolean }>('VerifyAccount', page));
    if (!tac?.verified) return undefined;
    // Check again: the bill may have been paid while the user was entering the code.
    if (payee?.due !== undefined) await check(payee, true);
    return settle(by.send(), by, translate('WalletNotConfirmed'));
  };

  const payWithPin = async (by: ByPin): Promise<Paid | undefined> => {
    const page = { verifyPIN: true, payload: by.order, subject: by.subject };
    const order = await proven(router.openForResult<{ pin: string }>('PIN', page));
    return order && settle(by.send(order), by);
  };

  const payAtGateway = async (
    order: PaymentOrder,
    payment: PaymentRequest,
  ): Promise<Paid | undefined> => {
    const { payee, purchase, words = {} } = payment;
    const { refused, lost, success = 'Payment Successful', button = 'OK' } = words;
    const options = { purchase, refused, lost };
    const visit = await alone(async () => {
      if (payee) await check(payee, false);
      return gateway.create(order, options);
    });
    if (visit.outcome === 'unknown') doubt(payment);
    const { outcome, page } = await gateway.tell(visit);
    if (outcome !== 'paid') return undefined;
    const { reward } = page ?? {};
    const onlyReward = purchase === 'softPin';
    return { title: 'Success', text: success, button, reward, game: page, onlyReward };
  };

  const payDirectly = (by: ByWallet | ByPin, payee: PaymentRequest['payee']) =>
    alone(async () => {
      if (payee) await check(payee, true);
      return 'order' in by ? payWithPin(by) : payFromWallet(by, payee);
    });

  /** The outcome is unknown, so the amounts of these lines are unknown, too. */
  const doubt = (payment: PaymentRequest) => {
    forget(payment);
    clear?.(false);
  };

  const congratulate = async ({ title, text, button, reward, game, onlyReward }: Paid) => {
    if (!reward || !onlyReward) {
      await ask({ kind: 'success', title, text, buttons: [translate(button)] });
    }
    if (reward && (await tellReward(reward))) return;
    await offerGame(game);
  };

  const [pay] = usePurchase(
    async (payment: PaymentRequest) => {
      const { payee, by } = payment;
      const paid = await ('send' in by ? payDirectly(by, payee) : payAtGateway(by, payment)).catch(
        (failure) => {
          if (failure instanceof Unconfirmed) doubt(payment);
          throw failure;
        },
      );
      if (!paid) return;

      // The amounts shown until now are out of date. They count as unknown until the lines have been read.
      forget(payment);
      void refreshLines();
      await congratulate(paid);
      clear?.(true);
      if (router.isInFront()) onPaid?.();
    },
    { onFailure, exit },
  );

  return { pay, paying: paying || gateway.busy };
}
