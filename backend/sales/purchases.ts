import type { SubscriberLine } from '#/api/dashboardApi';
import type { PurchaseReward } from '#/api/paymentApi';
import { AppConstants } from '#/config/appConstants';
import { boundCard } from '../data/cards';
import { findPack, oneTimeDeals } from '../data/dataPacks';
import { rewardMerchants, newVoucher } from '../data/merchants';
import { familyPacks, postpaidPlans } from '../data/plans';
import { findPass, quotaIn } from '../data/seasonPasses';
import { faceValues, newSoftpin, softpinsOf } from '../data/softpins';
import { addPack } from '../lines/addOns';
import { addQuota, cents, infoOf, addAmounts, topUp } from '../lines/balances';
import type { Person } from '../records';
import type { BackendState } from '../state';
import { vouchersOf } from './vouchers';

const codes = AppConstants.actionCodes;

/** A requested purchase, in one format for all kinds of orders. */
export interface AskedPurchase {
  state: BackendState;
  /** `undefined` for a purchase without sign-in. */
  person?: Person;
  action: number;
  orderType?: number;
  msisdn: string;
  /** The product's code. */
  product: string;
  quantity: number;
  /** The amount that the user has entered, for a purchase without a fixed price. */
  amount: number;
  autoDebit: boolean;
}

interface Purchase {
  /** The type of line that the purchase is for. */
  line?: SubscriberLine['userType'];
  /** The lines allowed: the user's own, also their favourites (`known`), any, or none. */
  whose: 'own' | 'known' | 'any' | 'none';
  /** The limits in RM when the user enters the amount. */
  least?: number;
  most?: number;
  /** Returns the price in RM, or `undefined` when there is no such product. */
  price?(asked: AskedPurchase, line?: SubscriberLine): number | undefined;
  /** Returns the reason if the purchase is not possible now. */
  refuse?(asked: AskedPurchase, line?: SubscriberLine): string | undefined;
  /** A payment at the gateway wins a chance in a game. */
  winsGame?: true;
  /** Delivers what was paid for. */
  settle(asked: AskedPurchase, amount: number, line: SubscriberLine): PurchaseReward | void;
}

const own = { whose: 'own' } as const;
const mostCards = 5;
const walletLimit = 200;

const bill: Purchase = {
  line: 'POSTPAID',
  whose: 'any',
  least: 10,
  most: 1000,
  settle(_, amount, line) {
    const info = infoOf(line);
    info.amountDue = line.amountDue = addAmounts(info.amountDue, -amount);
  },
};

const reload: Purchase = {
  line: 'PREPAID',
  whose: 'any',
  least: 10,
  most: 1000,
  settle: (_, amount, line) => topUp(line, amount),
};

const seasonPass = (line: SubscriberLine['userType']): Purchase => ({
  line,
  whose: 'any',
  price: ({ product, quantity }) => {
    const pass = findPass(product);
    const fits = pass && [0, line === 'PREPAID' ? 1 : 2].includes(pass.allowplan);
    return fits ? Number(pass.amount) * quantity : undefined;
  },
  winsGame: true,
  settle({ product }, _, to) {
    addQuota(to, quotaIn(findPass(product)!));
  },
});

/** Returns the reason if a line can't change its plan: a contract, or a change in the last hour. */
export function planObstacle(state: BackendState, line: SubscriberLine): string | undefined {
  const end = line.SubscriberInfo?.ContractEnd;
  if (end && new Date(end) > new Date()) return 'This line is bound to a contract.';
  return state.planChangeWaits(String(line.msisdn));
}

const planChange = (price: Purchase['price'], line: Purchase['line']): Purchase => ({
  ...own,
  line,
  price,
  refuse: ({ state }, changing) => planObstacle(state, changing!),
  settle({ state, msisdn, product }, _, changing) {
    // The price included the amount that a postpaid line owed.
    const info = infoOf(changing);
    if (info.amountDue) info.amountDue = changing.amountDue = Math.min(0, info.amountDue);
    state.notePlanChange(msisdn, product || 'Orvia');
  },
});

const planPrice = ({ product }: AskedPurchase) => {
  const plan = postpaidPlans.find(({ PlanInfo }) => PlanInfo === product);
  return plan && Number(plan.Price);
};

/** Returns the costs of a change to a postpaid plan, or `undefined` when there is no such plan. */
export function quotation(line: SubscriberLine, planCode: string) {
  const price = postpaidPlans.find(({ PlanInfo }) => PlanInfo === planCode)?.Price;
  if (price === undefined) return undefined;
  const { amountDue = 0, minCommitment = 0 } = line.SubscriberInfo ?? {};
  const currentCommitment = Math.round(minCommitment * 25) / 100;
  return { amountDue: Math.max(0, amountDue), currentCommitment, deposit: Number(price) };
}

const oneTimeDeal: Purchase = {
  ...own,
  price: ({ product }) => {
    const deal = oneTimeDeals.find(({ id }) => id === product);
    return deal && Number(deal.price);
  },
  refuse: ({ state, msisdn, product }) =>
    state.takenDeals.has(`${msisdn} ${product}`) ? 'This deal is no longer available.' : undefined,
  settle({ state, person, msisdn, product }, _, line) {
    state.takenDeals.add(`${msisdn} ${product}`);
    const { name = '', deal } = oneTimeDeals.find(({ id }) => id === product) ?? {};
    addQuota(line, { data: deal?.data ?? 0 });
    if (deal?.data || !person) return;
    vouchersOf(person).unshift(newVoucher(rewardMerchants.cafe, name));
    return { is_voucher: true };
  },
};

/** Everything that can be paid at the gateway, by action. */
const purchases: Record<string, Purchase> = {
  [codes.payBill]: bill,
  [codes.guestBill]: { ...bill, most: undefined },
  [codes.topUpPrepaid]: reload,
  [codes.guestTopUp]: { ...reload, most: undefined },
  [codes.purchaseSeasonPassKestrel]: seasonPass('POSTPAID'),
  [codes.purchaseSeasonPassPrepaid]: seasonPass('PREPAID'),
  [`${codes.topUpPrepaid}:${AppConstants.orderType.topUpSoftpin}`]: {
    ...own,
    price: ({ product, quantity }) =>
      faceValues.includes(Number(product)) && quantity <= 5
        ? Number(product) * quantity
        : undefined,
    settle({ person, product, quantity }) {
      for (let left = quantity; left > 0; left--) {
        softpinsOf(person!).unshift(newSoftpin(Number(product)));
      }
    },
  },
  [codes.topUpEwallet]: {
    ...own,
    least: 10,
    most: walletLimit,
    refuse: ({ amount }, line) =>
      cents(line?.SubscriberInfo?.wallet) + cents(amount) > cents(walletLimit)
        ? `Total balance cannot exceed RM${walletLimit}`
        : undefined,
    settle(_, amount, line) {
      const info = infoOf(line);
      info.wallet = addAmounts(info.wallet, amount).toFixed(2);
    },
  },
  [codes.autoDebit]: {
    ...own,
    line: 'POSTPAID',
    price: () => 0,
    settle({ state, msisdn }, _, line) {
      state.autoDebits.set(msisdn, boundCard(line.SubscriberInfo?.name));
    },
  },
  [codes.bindCard]: {
    whose: 'none',
    price: () => 0,
    refuse: ({ person }) =>
      (person?.cards?.length ?? 0) >= mostCards ? 'Only allow 5 cards max to be saved.' : undefined,
    settle({ state, person, msisdn, autoDebit }, _, line) {
      if (!person) return;
      if (autoDebit && person.lines.includes(msisdn) && line.userType === 'POSTPAID') {
        state.autoDebits.set(msisdn, boundCard(line.SubscriberInfo?.name));
      }
      const last = String(1000 + ((Date.now() * 7) % 9000));
      const { firstName, lastName } = person.user;
      (person.cards ??= []).push({
        SavedCardId: `${Date.now()}`,
        CardNumber: `4242 **** **** ${last}`,
        CardName: [firstName, lastName].filter(Boolean).join(' '),
        TokenId: `card-${last}`,
      });
    },
  },
  [codes.addOnData]: {
    line: 'POSTPAID',
    whose: 'known',
    price: ({ product }) => {
      const pack = findPack('POSTPAID', product);
      return pack && Number(pack.price);
    },
    settle: (asked, amount, line) =>
      addPack(asked, line, findPack('POSTPAID', asked.product)!, amount),
  },
  [codes.FamPlanData]: {
    ...own,
    price: ({ product }) => {
      const pack = familyPacks.find(({ name, code }) => name === product || code === product);
      return pack && Number(pack.price);
    },
    refuse: (_, line) =>
      line?.SubscriberInfo?.group_id ? undefined : 'This line belongs to no family.',
    settle({ product }, _, line) {
      const pack = familyPacks.find(({ name, code }) => name === product || code === product);
      addQuota(line, { data: Number(pack?.volume ?? 0) });
    },
  },
  [codes.oneTimeDealPrepaid]: { ...oneTimeDeal, line: 'PREPAID' },
  [codes.OneTimeDealPostpaid]: { ...oneTimeDeal, line: 'POSTPAID' },
  [codes.cobpToKestrel]: planChange(planPrice, 'PREPAID'),
  [codes.upgradeDowngradePlan]: planChange(({ product }, line) => {
    const costs = line && quotation(line, product);
    return costs && costs.amountDue + costs.currentCommitment + costs.deposit;
  }, 'POSTPAID'),
  [codes.downgradeToPrepaid]: planChange(
    (_, line) => Math.max(0, line?.SubscriberInfo?.amountDue ?? 0),
    'POSTPAID',
  ),
};

/** Returns the kind of purchase for an action. An action with two kinds also needs the order's type. */
export const purchaseFor = ({
  action,
  orderType: type,
}: Pick<AskedPurchase, 'action' | 'orderType'>) =>
  purchases[`${action}:${type}`] ?? purchases[action];
