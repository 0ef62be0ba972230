import type { SubscriberLine } from '#/api/dashboardApi';
import type { PurchaseReward } from '#/api/paymentApi';
import { AppConstants } from '#/config/appConstants';
import { addPack } from '../lines/addOns';
import { addQuota, cents, infoOf, addAmounts, topUp } from '../lines/balances';
import { boundCard } from '../data/cards';
import { findPack, oneTimeDeals } from '../data/dataPacks';
import { rewardMerchants, newVoucher } from '../data/merchants';
import { familyPacks, postpaidPlans } from '../data/plans';
import { findPass, quotaIn } from '../data/seasonPasses';
import { faceValues, newSoftpin, softpinsOf } from '../data/softpins';
import type { Person } from '../records';
import type { BackendState } from '../state';
import { vouchersOf } from './vouchers';

const codes = AppConstants.actionCodes;

/** Something that is to be bought, whatever its order calls the parts. */
export interface AskedPurchase {
  state: BackendState;
  /** Nobody, where no sign-in is needed. */
  person?: Person;
  action: number;
  orderType?: number;
  msisdn: string;
  /** The code of the product. */
  product: string;
  quantity: number;
  /** What the person has chosen to pay, where that is theirs to choose. */
  amount: number;
  autoDebit: boolean;
}

interface Purchase {
  /** The kind of line that it is for. */
  line?: SubscriberLine['userType'];
  /** Whose lines: the person's own, those and their favourites, anybody's; or no line at all. */
  whose: 'own' | 'known' | 'any' | 'nobody';
  /** The least and the most in RM, where the person chooses. */
  least?: number;
  most?: number;
  /** What it costs in RM; nothing when there is no such product. */
  price?(asked: AskedPurchase, line?: SubscriberLine): number | undefined;
  /** Why it can't be had now. */
  refuse?(asked: AskedPurchase, line?: SubscriberLine): string | undefined;
  /** Whoever pays at the gateway wins a chance in a game. */
  winsGame?: true;
  /** What the payment changes. */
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

/** Why a line can't change its plan now. A change is promised within the hour; until then it is the only one. */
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
    // What a postpaid line owed was part of the price.
    const info = infoOf(changing);
    if (info.amountDue) info.amountDue = changing.amountDue = Math.min(0, info.amountDue);
    state.notePlanChange(msisdn, product || 'Orvia');
  },
});

const planPrice = ({ product }: AskedPurchase) => {
  const plan = postpaidPlans.find(({ PlanInfo }) => PlanInfo === product);
  return plan && Number(plan.Price);
};

/** What a change of a postpaid plan costs besides the plan itself. */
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

/** What can be paid for at the gateway: what it costs, and what it changes. */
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
    whose: 'nobody',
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

/** One action can stand for two things; the type of the order then tells them apart. */
export const purchaseFor = ({
  action,
  orderType: type,
}: Pick<AskedPurchase, 'action' | 'orderType'>) =>
  purchases[`${action}:${type}`] ?? purchases[action];
