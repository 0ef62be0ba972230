import type {
  OnlineStoreNumber,
  OnlineStoreOrderPayload,
  OnlineStorePlan,
  OnlineStoreReload,
} from '#/api/onlineStoreApi';
import { channelOf, type Method } from '#/utils/paymentMethods';
import { sumOf } from '#/utils/values';

/** The name and address for the delivery of the new SIM, and the payment method. */
export interface Delivery {
  fullname: string;
  contactnum: string;
  email: string;
  address: string;
  postcode: string;
  city: string;
  /** The code of the state. */
  states: string;
  preferrredLang: 'ENG' | 'MLY' | 'CHN';
  paymentMethod: Method;
}

/** An order that is being made. Each screen of the store adds the user's choice, and passes the order on. */
export interface OnlineStoreOrder extends Delivery {
  /** Undefined for a SIM card. */
  type?: 'e-sim';
  packageType: 'kestrel' | 'prepaid';
  plan: OnlineStorePlan;
  /** Only for prepaid. */
  reload?: OnlineStoreReload;
  msisdn: OnlineStoreNumber;
  /** Only for an eSIM. */
  device?: string;
}

export const isEsim = ({ type }: Partial<OnlineStoreOrder>) => type === 'e-sim';
export const isKestrel = ({ packageType }: Partial<OnlineStoreOrder>) => packageType === 'kestrel';

/** Returns what the order contains, with the prices in RM. */
export function orderItems(order: OnlineStoreOrder): [name: string, amount: number | string][] {
  const { plan, reload } = order;
  const own: [string, number | string][] = [[plan.proddesc, plan.amount]];
  if (isKestrel(order)) return own;
  return [
    ['Free RM5 Preloaded Airtime', 0],
    ['Free 1800 SMS', 0],
    [`ORVIA ${isEsim(order) ? 'ESIM' : 'Pack'}`, 10],
    ['Reload', reload?.amount ?? ''],
    ...own,
  ];
}

export const totalOf = (order: OnlineStoreOrder) =>
  sumOf(...orderItems(order).map(([, amount]) => amount));

/** Returns the order in the form that the service expects. */
export function payloadOf(order: OnlineStoreOrder): OnlineStoreOrderPayload {
  const { plan, reload, msisdn } = order;
  const kestrel = isKestrel(order);
  const lines = [
    `Purchase of ${kestrel ? 'Kestrel' : 'Prepaid'} ${isEsim(order) ? 'E-sim ' : ''}Plan `,
    `Msisdn: ${msisdn.msisdn}`,
    `Plan: ${plan.proddesc}${kestrel ? `(RM${plan.amount})` : ` - RM${plan.amount}`}`,
    ...(kestrel ? [] : [`Recharge: ${reload?.proddesc}`]),
  ];
  return {
    action: kestrel ? 37 : 39,
    currency: 'MYR',
    desc: lines.map((line) => `${line}\n`).join(''),
    payment_method: channelOf(order.paymentMethod),
    is_esim: isEsim(order),
    order: {
      address: order.address,
      city: order.city,
      postal_code: order.postcode,
      state_code: order.states,
      language: order.preferrredLang,
      email_address: order.email,
      contact_number: order.contactnum,
      customer_name: order.fullname,
      msisdn: msisdn.msisdn,
    },
    order_detail: [plan],
    ...(kestrel ? { msisdn_list: [msisdn] } : reload && { recharge: [reload] }),
  };
}
