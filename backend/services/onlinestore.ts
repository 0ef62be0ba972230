/*
 * Sells new SIMs: it hands out the product, number, device and state lists, and turns an order
 * into a gateway page. An order passes two checks, that its number is on offer and unsold and that
 * its products have a price in the store. The number is marked as sold when the order is paid, not
 * when it is placed, so several open orders can want the same number.
 */
import type {
  ListAnswer,
  OnlineStoreOrderPayload,
  OnlineStorePlan,
  OnlineStoreService,
} from '#/api/onlineStoreApi';
import { sumOf } from '#/utils/values';
import {
  esimDevices,
  esimKestrelPlans,
  esimPrepaidPlans,
  kestrelPlans,
  newNumbers,
  packPrice,
  reloads,
  states,
  storeWelcomeDeals,
} from '../data/onlineStore';
import { openOrder } from '../sales/orders';
import type { Implementation } from '../service';

const list = <Entry>(code: number, List: Entry[]): ListAnswer<Entry> => ({
  code,
  data: { data: { List } },
});

/** An order must have the whole record of a product, but its price comes from the store. */
const priceIn = (products: OnlineStorePlan[], [asked]: [OnlineStorePlan?] = []) =>
  products.find(
    (product) =>
      product.proddesc === asked?.proddesc &&
      Object.keys(product).every((field) => Object.hasOwn(asked, field)),
  )?.amount;

/** Returns the price of an order in RM, or `NaN` when one of its products is not sold. */
function priceOf({ action, is_esim, order_detail, recharge }: OnlineStoreOrderPayload) {
  const price =
    action === 37
      ? priceIn(is_esim ? esimKestrelPlans : kestrelPlans, order_detail)
      : sumOf(
          packPrice,
          priceIn(is_esim ? esimPrepaidPlans : storeWelcomeDeals, order_detail),
          priceIn(reloads, recharge),
        );
  // An unknown product under action 37 leaves `price` undefined, which becomes `NaN` here and
  // makes `createOrderOnlineStore` refuse the order.
  return Number(price);
}

export const onlineStoreService: Implementation<OnlineStoreService> = {
  getKestrelProductList: () => list(15053, kestrelPlans),
  getEsimKestrelProductList: () => list(15043, esimKestrelPlans),
  getWelcomeDealProductList: () => list(15021, storeWelcomeDeals),
  getEsimPrepaidProductList: () => list(15057, esimPrepaidPlans),
  getRechargeList: () => list(26001, reloads),
  // Leaves out the numbers already sold, so the list shrinks as orders are paid.
  getMSISDNNumberList: ({ state }, { package_type }) =>
    list(
      15025,
      newNumbers[package_type].filter(({ msisdn }) => !state.soldNumbers.has(msisdn)),
    ),
  getMobileDeviceList: () => ({ code: 15041, data: { data: esimDevices } }),
  getStates: () => list(26003, states),

  createOrderOnlineStore(call, order) {
    const { msisdn, email_address } = order.order;
    const refuse = (message: string, message_extra?: string) => ({
      status: false,
      message,
      message_extra,
    });
    const offered = newNumbers[order.action === 37 ? 'PP' : 'OP'];
    // Kept as a function because the answer can change between placing and paying. A number from
    // the other package's list counts as taken too.
    const isTaken = () =>
      call.state.soldNumbers.has(msisdn) || !offered.some((entry) => entry.msisdn === msisdn);
    if (isTaken()) return refuse('This number has been taken.', 'Please choose another one.');
    const amount = priceOf(order);
    if (!Number.isFinite(amount)) return refuse('This product is not available.');
    const opened = openOrder(call, {
      amount,
      payee: msisdn,
      description: order.desc,
      channel: order.payment_method,
      returnUrl: order.returnUrl,
      // Nothing reserves the number while the page is open, so the order carries the same check
      // with it.
      refuse: () => (isTaken() ? 'This number has been taken.' : undefined),
      pay() {
        call.state.soldNumbers.add(msisdn);
        call.state.send(email_address, `Your new SIM for ${msisdn} is on its way.`);
      },
    });
    return typeof opened === 'string' ? refuse(opened) : { status: true, ...opened };
  },
};
