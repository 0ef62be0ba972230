import { randomInt, randomUUID } from 'node:crypto';

import type { AccountEntry, BillerAccount, ReloadOrder, ReloadRequest } from '#/api/lifestyleApi';
import { type BillCategory, phoneCategories } from '#/config/lifestyle';
import { billers, acceptsAmount } from '../data/billers';
import { perPerson } from '../lists';
import type { Person } from '../records';
import { Refused } from '../refused';
import { payablesOf } from './payables';

const day = 24 * 60 * 60 * 1000;
const digits = (count: number) => Array.from({ length: count }, () => randomInt(10)).join('');

const byPhone = (category: BillCategory) => phoneCategories.includes(category);

function billerOf(category: BillCategory, name: string) {
  const found = billers[category]?.find((biller) => biller.name === name);
  if (!found) throw new Refused(400, 'This company cannot be paid here.');
  return found;
}

/** Returns a mobile number or the number of an account. Throws if it is not valid. */
function checkedNumber(category: BillCategory, number: unknown) {
  const text = String(number ?? '');
  if (!(byPhone(category) ? /^60\d{8,10}$/ : /^[\dA-Za-z-]{4,20}$/).test(text)) {
    throw new Refused(400, 'Please check the number.');
  }
  return text;
}

const softpin = () => ({
  pin_data: {
    pin: digits(16),
    pin_use_instructions: 'Dial *122*PIN# on the phone that you want to reload.',
  },
});

/** Each user's orders. Aisyah has one in each state, and a PIN in both places that services use. */
export const reloadsOf = perPerson(({ user }): ReloadOrder[] => {
  if (user.firstName !== 'Aisyah') return [];
  const past = (
    daysAgo: number,
    category: BillCategory,
    amount: number,
    number: string,
    more: Partial<ReloadOrder>,
  ): ReloadOrder => ({
    ID: randomUUID(),
    category,
    type: category,
    operator: billers[category][0],
    amount,
    ...(byPhone(category) ? { phone: number } : { number }),
    createdAt: new Date(Date.now() - daysAgo * day).toISOString(),
    reference: `BT${digits(8)}`,
    ...more,
  });
  return [
    past(1, 'Electricity', 142.35, '220011223344', { status: 'Processing' }),
    past(3, 'Prepaid', 10, '60112223344', { status: 'Process Failed' }),
    past(8, 'MobilePIN', 30, '60139876543', {
      status: 'Completed',
      successResponse: { data: softpin() },
    }),
    past(15, 'Water', 38.4, '5500812', { status: 'Completed', details: 'Bill of last month' }),
    past(21, 'Postpaid', 88, '60198887777', { status: 'Payment Failed', reference: undefined }),
    past(40, 'MobilePIN', 10, '60139876543', {
      status: 'Completed',
      successResponse: softpin(),
    }),
    past(52, 'LocalCouncils', 120, 'MTC-40071', { status: 'Refunded' }),
  ];
});

export const accountsOf = perPerson(({ user }): BillerAccount[] => {
  if (user.firstName !== 'Aisyah') return [];
  const account = (
    ID: string,
    category: BillCategory,
    number: string,
    name: string,
    billingName: string,
  ): BillerAccount => ({
    ID,
    isDefault: ID === '1',
    Operator: billers[category][0],
    number,
    name,
    billingName,
    category,
  });
  return [
    account('1', 'Water', '5500812', 'Aisyah Rahman', 'Home'),
    account('2', 'Electricity', '220011223344', 'Aisyah Rahman', 'Home'),
    account('3', 'Prepaid', '60112223344', 'Daniel Lim', 'Daniel'),
    account('4', 'Postpaid', '60198887777', 'Rahman Ismail', 'Dad'),
  ];
});

/** Orders that are paid, but that the biller has not processed yet. */
const underWay = new WeakSet<ReloadOrder>();

/** Returns an order as it is now. If it is being processed, the next call returns it completed. */
export function readReload(order: ReloadOrder): ReloadOrder {
  const seen = { ...order };
  if (underWay.delete(order)) {
    order.status = 'Completed';
    if (order.category === 'MobilePIN') order.successResponse = { data: softpin() };
  }
  return seen;
}

/** Creates an order that waits for payment. */
export function orderReload(person: Person, request: ReloadRequest): ReloadOrder {
  const { category, amount, reloadType } = request;
  const operator = billerOf(category, request.operator);
  if (!acceptsAmount(operator, amount)) throw new Refused(400, 'This amount cannot be paid.');
  const order: ReloadOrder = {
    ID: randomUUID(),
    category,
    type: reloadType,
    operator,
    amount,
    ...(byPhone(category)
      ? { phone: checkedNumber(category, request.phoneNumber) }
      : { number: checkedNumber(category, request.accountNumber) }),
    createdAt: new Date().toISOString(),
    status: 'Processing',
  };
  reloadsOf(person).unshift(order);
  payablesOf(person).set(String(order.ID), {
    id: String(order.ID),
    amount,
    payee: operator.name,
    description: order.phone ?? order.number ?? '',
    silent: true,
    refuse: () => (order.reference ? 'This has been paid.' : undefined),
    settle() {
      order.status = 'Processing';
      order.reference = `BT${digits(8)}`;
      underWay.add(order);
    },
    fail: () => void (order.reference || (order.status = 'Payment Failed')),
  });
  return order;
}

/** Saves an account. A new default account replaces the earlier one. */
export function saveAccount(person: Person, entry: AccountEntry): BillerAccount {
  const accounts = accountsOf(person);
  const { ID = randomUUID(), operator, category, isDefault, ...more } = entry;
  const account: BillerAccount = {
    ...more,
    ID,
    category,
    isDefault: !!isDefault,
    Operator: billerOf(category, operator),
    number: checkedNumber(category, entry.number),
  };
  const at = accounts.findIndex((one) => one.ID === ID);
  if (at < 0 && entry.ID) throw new Refused(404, 'There is no such account.');
  if (at < 0) accounts.push(account);
  else accounts[at] = account;
  if (isDefault) for (const one of accounts) one.isDefault = one === account;
  return account;
}
