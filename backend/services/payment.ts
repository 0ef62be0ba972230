/*
 * Takes payments through a gateway page or straight from an e-wallet. Both ways describe the
 * purchase as an `AskedPurchase`, let `judge` check it and set its price, and let `carryOut`
 * deliver it. A gateway order delivers later, in the `pay` callback given to `openOrder`, whereas
 * a wallet payment delivers within the same call. Dealer orders go their own way through the
 * shop's checkout. A bill or a family's data has a shared name in both ways, so paying it once
 * calls off its other open orders.
 */
import type {
  DealOrder,
  FamilyAddonPaymentOrder,
  PaymentOrder,
  PaymentOrderAnswer,
  PaymentService,
  WalletAnswer,
  WalletPayment,
} from '#/api/paymentApi';
import type { EarlierOrder } from '#/api/selfcareApi';
import { AppConstants } from '#/config/appConstants';
import { cents, addAmounts } from '../lines/balances';
import { winChance } from '../sales/games';
import { callOff, openOrder } from '../sales/orders';
import { type AskedPurchase, purchaseFor } from '../sales/purchases';
import type { Call, Implementation } from '../service';
import { isRecent } from '../state';
import { completeDealerOrder, unpaidCode } from './bexa';

const { payBill, topUpPrepaid, autoDebit, bindCard, FamPlanData } = AppConstants.actionCodes;

/** In a development build with this setting, every dealer's order costs RM 1.00. */
const isDevMode = process.env.EXPO_PUBLIC_DEV_MODE === 'true';

/** Returns a name for a bill or a family's data, so that two phones can't pay it twice. */
const dueOnce = ({ action, msisdn }: Pick<AskedPurchase, 'action' | 'msisdn'>) =>
  action === payBill || action === FamPlanData ? `${action} of ${msisdn}` : undefined;

type AnyOrder = PaymentOrder | DealOrder | FamilyAddonPaymentOrder | EarlierOrder;

/** Returns any order in one format. The kinds of order have different names for the same fields. */
function read(order: AnyOrder) {
  // The cast lets each field be tried under all its names. The first one that is neither null nor
  // undefined wins, so an empty text still counts as given.
  const fields = order as Partial<PaymentOrder & DealOrder & FamilyAddonPaymentOrder>;
  return {
    action: Number(fields.actionKey ?? fields.action),
    orderType: fields.orderType ?? fields.order_type,
    msisdn: String(fields.msisdn),
    product: String(
      fields.idProduct ??
        fields.dataPack ??
        fields.DataPack ??
        fields.planCode ??
        fields.deal ??
        fields.softpinCategory ??
        '',
    ),
    quantity: Number(fields.quantity ?? fields.softpinQty ?? 1),
    amount: Number(fields.amount ?? 0),
    autoDebit: !!fields.autoDebit,
    description: String(fields.description ?? fields.desc ?? fields.Remarks ?? ''),
    channel: (fields.paymentMethod ?? fields.payment_method)!,
  };
}

/**
 * The amount must be whole cents. Multiplying by 100 can miss a whole number by a tiny rounding
 * error, which the tolerance absorbs, while 10.005 gives 1000.5 and is off by half a cent. `NaN`
 * fails the comparisons and is refused.
 */
const isAmount = (amount: number, least: number, most: number) =>
  amount >= least && amount <= most && Math.abs(amount * 100 - cents(amount)) < 1e-6;

/** Returns the price of a purchase, or an error text. The order's own price doesn't count. */
function judge(call: Call, asked: AskedPurchase, least?: number): { amount: number } | string {
  // The table row for the action decides which of the checks below apply. An action without a row
  // can't be paid.
  const row = purchaseFor(asked);
  if (!row) return 'This payment is not available.';
  const { state, msisdn } = asked;
  // `ownLine` throws for a line of somebody else, whereas a plain lookup gives undefined for an
  // unknown number, which is answered as an error text below.
  const line = row.whose === 'own' ? call.ownLine(msisdn) : state.lines.get(msisdn);
  if (row.whose !== 'none') {
    if (!line) return "Can't find subscription by given msisdn!";
    if (row.whose === 'known') call.knownLine(msisdn);
    if (row.line && line.userType !== row.line) return `Is not ${row.line.toLowerCase()} account`;
  }
  // Comes before the row's own functions, so that `refuse` and `price` get a whole quantity of at
  // least 1.
  if (!Number.isInteger(asked.quantity) || asked.quantity < 1) return 'The quantity is not valid.';
  const refusal = row.refuse?.(asked, line);
  if (refusal) return refusal;
  // A row with a price ignores the amount in the order, so asking for RM 0.01 doesn't make a
  // product cheaper.
  if (row.price) {
    const amount = row.price(asked, line);
    return amount === undefined ? 'This product is not available.' : { amount };
  }
  // The caller's `least` replaces the row's. That is how a wallet can pay RM 5 although a gateway
  // order of RM 9.99 is too small.
  return isAmount(asked.amount, least ?? row.least ?? 0, row.most ?? Infinity)
    ? { amount: asked.amount }
    : 'The amount is not valid.';
}

/** Delivers what was paid for and records the payment. */
function carryOut(asked: AskedPurchase, amount: number, description: string, method: string) {
  const { state, person, action, msisdn, product } = asked;
  // `judge` must have accepted the purchase first, since the row is taken for granted here. A row
  // whose `whose` is 'none' was never checked for a line, so its `settle` must not rely on the
  // third argument.
  const reward = purchaseFor(asked)!.settle(asked, amount, state.lines.get(msisdn)!);
  // A guest's payment is delivered too, but there is no person to record it for.
  if (person) state.note({ person, action, msisdn, amount, description, product, method });
  return reward ?? undefined;
}

const refuseOrder = (message: string) => ({ message: 1052, status: false, data: { message } });

/** The answer to an order: the address of the gateway page, or the reason for a refusal. */
const orderAnswer = (opened: { url: string } | string): PaymentOrderAnswer =>
  typeof opened === 'string' ? refuseOrder(opened) : { message: 1051, status: true, ...opened };

/** Opens the gateway page for an order, unless the order is refused. `person` is null for a guest. */
function create(
  call: Call,
  order: AnyOrder & { returnUrl: string },
  person: AskedPurchase['person'] | null = call.person,
): PaymentOrderAnswer {
  const { description, channel, ...parts } = read(order);
  // A guest has to be passed as null, because undefined would bring in the default, `call.person`.
  const asked: AskedPurchase = { ...parts, state: call.state, person: person ?? undefined };
  const judged = judge(call, asked);
  if (typeof judged === 'string') return refuseOrder(judged);

  // These two actions bind a card, which is reported as '1' in the payment status instead of
  // 'true'.
  const binding = asked.action === autoDebit || asked.action === bindCard;
  const opened = openOrder(call, {
    amount: judged.amount,
    payee: asked.msisdn,
    description,
    channel,
    // The real gateway may leave out the query of the address, as it does here after online banking.
    returnUrl: channel === 2 ? order.returnUrl : order.returnUrl.split('?')[0]!,
    paidAs: binding ? '1' : 'true',
    only: dueOnce(asked),
    // Looks up the line again, so the check sees its present state and not the one from when the
    // page was opened.
    refuse: () => purchaseFor(asked)!.refuse?.(asked, call.state.lines.get(asked.msisdn)),
    // Charges `judged.amount`, the price shown on the page, even if the list has changed since.
    // The reward and the game are added to the answer only if there are any, and a guest gets no
    // game.
    pay: () => {
      const method = channel === 2 ? 'Credit Card' : 'Online Banking';
      const reward = carryOut(asked, judged.amount, description, method);
      const receipt = `We have received RM ${judged.amount.toFixed(2)}: ${description}`;
      if ('email' in order && order.email) call.state.send(order.email, receipt);
      if (!asked.person || !purchaseFor(asked)!.winsGame) return { ...(reward && { reward }) };
      const { gameUrl, ...game } = winChance(asked.person, call.origin);
      return {
        ...(reward && { reward }),
        ...game,
        gameUrl: Buffer.from(gameUrl).toString('base64'),
      };
    },
  });
  return orderAnswer(opened);
}

/** Creates an order for the older functions. Returns its number, or an error text. */
export function createEarlier(call: Call, order: EarlierOrder): { id?: string; message?: string } {
  // The order number is read back from the gateway address. A refused order has no address, and
  // its `data` holds the error text.
  const { url, data } = create(call, order);
  return url ? { id: new URL(url).searchParams.get('order')! } : { ...data };
}

/** Pays from the e-wallet of an own line that a TAC has unlocked. Otherwise returns an error text. */
export function takeFromWallet(call: Call, msisdn: unknown, amount: number): string | undefined {
  const { session } = call;
  // Throws for a line that isn't the user's, before anything about its wallet is revealed.
  const payer = call.ownLine(msisdn);
  const wallet = payer.SubscriberInfo!;
  if (payer.isFamily || wallet.offerCode === 'Zimmo Offer') {
    return 'This line cannot pay from its e-wallet.';
  }
  // Compares whole cents, so that 35.61 against a balance of '35.60' is 3561 against 3560.
  if (cents(wallet.wallet) < cents(amount)) {
    return 'Your e-wallet balance is not enough for this payment.';
  }
  const number = String(payer.msisdn);
  if (!isRecent(session.walletTacs.get(number))) return 'Please verify with a new TAC.';
  // The TAC is used up only after the other checks have passed, so a refused payment leaves it
  // valid for another try. Deleting it makes each TAC good for one payment.
  session.walletTacs.delete(number);
  // The balance is kept as text with two decimals: '150.00' less 30.1 becomes '119.90'.
  wallet.wallet = addAmounts(wallet.wallet, -amount).toFixed(2);
  return undefined;
}

/** Pays a bill or a top-up from the e-wallet of one of the user's lines. */
function payFromWallet(call: Call, payment: WalletPayment, msisdn: unknown): WalletAnswer | true {
  const refuse = (message: string) => ({ status: 0, message_extra: { message } });
  // `msisdn` is the line that benefits. The line that pays is `payment.msisdn`, which
  // `takeFromWallet` checks further down.
  const asked: AskedPurchase = {
    state: call.state,
    person: call.person,
    action: payment.isPrepaid ? topUpPrepaid : payBill,
    msisdn: String(msisdn),
    product: '',
    quantity: 1,
    amount: payment.amount,
    autoDebit: false,
  };
  // Must come before the wallet is touched, because nothing after `takeFromWallet` gives the money
  // back.
  const judged = judge(call, asked, 0.01);
  if (typeof judged === 'string') return refuse(judged);
  const problem = takeFromWallet(call, payment.msisdn, judged.amount);
  if (problem) return refuse(problem);
  // Closes a gateway page still open for the same bill, which could otherwise be paid a second
  // time.
  callOff(call.state, dueOnce(asked));
  carryOut(asked, judged.amount, payment.description, 'e-Wallet');
  return true;
}

export const paymentService: Implementation<PaymentService> = {
  ePaymentCreateOrder: (call, order) => create(call, order),
  ePaymentCreateOrderAddon: (call, order) => create(call, order),
  ePaymentCreateOrderFamilyplan: (call, order) => create(call, order),
  // The null makes this a guest's order, even if somebody is signed in.
  ePaymentWithoutLogin: (call, order) => create(call, order, null),

  ePaymentCreateOrderBexaMarket(call, order) {
    const { state } = call;
    const dealer = state.signOns.get(order.token);
    // The token must come from a sign-on to this market. One for another shop is refused like an
    // unknown one.
    if (dealer?.to !== 'bexaMarket') return refuseOrder('Please sign in to the BEXA market again.');
    const shop = state.shops.bexaMarket;
    const { checkout } = shop.member(dealer.person);
    // The order must name the checkout that the dealer has now, so a number from an earlier one no
    // longer works.
    if (!checkout || checkout.id !== order.referanceNo)
      return refuseOrder('There is nothing to pay.');

    const fromCredit = checkout.fromCredit ?? 0;
    // Credit covers part of the total and the gateway charges the rest. The amount in the order is
    // merely compared with this result, in cents, and in dev mode it must therefore be 1 as well.
    const amount = isDevMode ? 1 : addAmounts(shop.totals(checkout).total, -fromCredit);
    if (cents(order.amount) !== cents(amount)) {
      return refuseOrder('The total has changed. Please look at your order again.');
    }
    const told = { RefNo: checkout.id, Amount: amount.toFixed(2) };
    const opened = openOrder(call, {
      amount,
      payee: 'BEXA',
      description: order.description,
      channel: order.paymentMethod,
      returnUrl: order.returnUrl,
      // Reads the member anew but keeps the checkout this page was opened for, so the shop can
      // compare the two.
      refuse: () => shop.refusalOf(shop.member(dealer.person), checkout),
      pay() {
        completeDealerOrder(state, dealer.person, fromCredit);
        return { message: 2068, ...told, error: '' };
      },
      // Gives the dealer's app the same reference and amount as a success, with a different code
      // and an error text.
      fail: () => ({ message: unpaidCode, ...told, error: 'The payment was not made.' }),
    });
    return orderAnswer(opened);
  },

  getSavedCards: ({ person }) => ({
    status: true,
    data: { data: { SavedCardListResult: { SavedCardList: person.cards } } },
  }),

  unbindSavedCard({ person }, { SaveCardId }) {
    const { cards = [] } = person;
    person.cards = cards.filter(({ SavedCardId }) => SavedCardId !== SaveCardId);
    // A shorter list shows that the card was there. A person without a card list gets an empty one
    // and status 0.
    return person.cards.length < cards.length
      ? { status: 1, message: 'Your card has been removed.' }
      : { status: 0, message: 'This card is not among your saved cards.' };
  },

  WalletToOther(call, request) {
    // The paying line is `msisdn` and the receiving one `tmsisdn`. In `WalletToOWn` one number is
    // both.
    const outcome = payFromWallet(call, request, request.tmsisdn);
    return outcome === true ? { status: 1, message: 8013 } : outcome;
  },

  WalletToOWn(call, request) {
    const outcome = payFromWallet(call, request, request.msisdn);
    return outcome === true ? { status: 1, message: 8015 } : outcome;
  },
};
