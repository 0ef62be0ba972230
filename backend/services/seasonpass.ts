/*
 * Sells quota packages, moves quota between lines and extends the validity of prepaid lines. A
 * purchase first resolves the package and the receiving line, then takes the money from a wallet
 * or from airtime, and books the quota last, so a failed payment gives nothing. Orders for the
 * payment page are handed to the payment service instead. Quota, credit and the purchase notes are
 * all kept in the state of the call.
 */
import type { HappyHourOrder, SeasonPassOrder, SeasonPassService } from '#/api/seasonPassApi';
import { AppConstants } from '#/config/appConstants';
import { rewardMerchants, newVoucher } from '../data/merchants';
import { passPurchases, quotaTransfers } from '../data/past';
import { findPass, happyHours, quotaIn, seasonPasses } from '../data/seasonPasses';
import { addQuota, extendValidity, payFromAirtime, quotaOf } from '../lines/balances';
import { vouchersOf } from '../sales/vouchers';
import type { Call, Implementation } from '../service';
import { createEarlier, takeFromWallet } from './payment';

const { purchaseSeasonPassKestrel, purchaseSeasonPassPrepaid } = AppConstants.actionCodes;

/** Returns the package of an order and the line that gets it, or an error text. */
function chosen(call: Call, order: SeasonPassOrder | HappyHourOrder, to: unknown) {
  // The two kinds of order spell the product id differently, so the lookup first finds out which
  // spelling is there.
  const pass = findPass('idProduct' in order ? order.idProduct : order.idproduct);
  const line = call.state.lines.get(String(to));
  if (!pass) return 'This package is not available.';
  if (!line) return "Can't find subscription by given msisdn!";
  // A package with allowplan 0 fits both kinds of line, 1 fits prepaid and 2 fits the rest. For a
  // prepaid line the list is [0, 1], so a package with 2 is refused.
  const fits = [0, line.userType === 'PREPAID' ? 1 : 2].includes(pass.allowplan);
  // The price travels with the result and comes from the package list, so callers charge this and
  // not the amount in the order.
  return fits ? { pass, line, price: Number(pass.amount) } : 'This package is not for that line.';
}

/**
 * Takes no money, so it must run after the payment has succeeded. The type excludes the error
 * text, which forces callers to deal with a refusal first.
 */
function give(call: Call, found: Exclude<ReturnType<typeof chosen>, string>, description = '') {
  const { pass, line, price: amount } = found;
  addQuota(line, quotaIn(pass));
  call.state.note({
    person: call.person,
    action: line.userType === 'POSTPAID' ? purchaseSeasonPassKestrel : purchaseSeasonPassPrepaid,
    msisdn: String(line.msisdn),
    amount,
    description: description || pass.proddesc,
    product: pass.idproduct,
  });
}

export const seasonPassService: Implementation<SeasonPassService> = {
  getSeasonPassProductInfo: () => ({
    message: 'success',
    status: true,
    data: { Product: seasonPasses },
  }),

  // The real service has this list in the form of the gateway.
  getSeasonPassHappyHour: () => ({ code: 24250, data: { data: { Product: happyHours() } } }),

  seasonPassEwallet(call, order) {
    const refuse = (message: string) => ({ message: 8004, message_extra: { message } });
    // When the package is for someone else, destMsisdn gets it, while the wallet call below still
    // names the ordering number.
    const found = chosen(call, order, order.others ? order.destMsisdn : order.msisdn);
    if (typeof found === 'string') return refuse(found);
    // This is the last step that can refuse. Checking the package and the line earlier means that
    // no money has to be returned.
    const problem = takeFromWallet(call, order.msisdn, found.price);
    if (problem) return refuse(problem);
    give(call, found, order.description);
    return { message: 8003, status: true };
  },

  SeasonPassIPay(call, order) {
    // Either an order id or a message comes back. The answer carries the order number, and no
    // quota is added in this method.
    const { id, message } = createEarlier(call, order);
    return {
      code: 24092,
      data: id ? { status: 1, data: { orderno: id } } : { status: 0, message },
    };
  },

  seasonPassAirTime(call, order) {
    const refuse = (message: string) => ({
      message: 8001,
      code: 8001,
      message_extra: { message },
      data: { status: false, message },
    });
    const line = call.knownLine(order.msisdn);
    // The PIN is checked before the package and the payment, so a wrong one costs nothing.
    const wrongPin = call.checkPin(order.pin);
    if (wrongPin) return refuse(wrongPin);
    const found = chosen(call, order, order.msisdn);
    if (typeof found === 'string') return refuse(found);
    const problem = payFromAirtime(line, found.price);
    if (problem) return refuse(problem);
    give(call, found, order.description);
    const message = `${found.pass.proddesc} is on ${order.msisdn}.`;
    // Just the happy hour order earns a voucher and has the second form of answer. The quota has
    // been added by now in both cases.
    if (!order.is_happy_hour) return { message: 8002, data: { message } };
    vouchersOf(call.person).unshift(newVoucher(rewardMerchants.cafe, 'A coffee for a happy hour'));
    return { code: 24311, data: { status: true, message }, reward: { is_voucher: true } };
  },

  seasonPassTransferWithoutPin(call, { msisdn, destMsisdn, data, voice, sms, pin }) {
    const refuse = (message: string) => ({
      message: 8008,
      message_extra: { message },
      transferSp: { message },
    });
    const from = call.ownLine(msisdn);
    const wrongPin = call.checkPin(pin);
    if (wrongPin) return refuse(wrongPin);
    const to = call.state.lines.get(String(destMsisdn));
    if (!to || to === from) return refuse('This number cannot get a share.');
    const amounts = [data, voice, sms].map(Number);
    const left = quotaOf(from);
    // One share takes at most 10 of data, or less if less is left: with 12.5 left the limit is 10,
    // with 4 left it is 4. Minutes and messages are limited by what is left alone.
    const tooMuch = data > Math.min(left.data, 10) || voice > left.minutes || sms > left.sms;
    // The negated comparison also catches NaN, which a test for amounts below zero would let
    // through. Each amount is judged by itself, so data -1 with one message is refused, and a
    // share of nothing at all is refused too.
    if (
      amounts.some((amount) => !(amount >= 0)) ||
      !amounts.some((amount) => amount > 0) ||
      tooMuch
    ) {
      return refuse('There is not so much left to share.');
    }
    // Negative amounts take the quota away. The checks above keep the giving line from falling
    // below zero and must therefore stay in front.
    addQuota(from, { data: -data, minutes: -voice, sms: -sms });
    addQuota(to, { data, minutes: voice, sms });
    call.state.shares.unshift({
      person: call.person,
      from: String(msisdn),
      to: String(destMsisdn),
      data,
      voice,
      sms,
      at: new Date().toISOString(),
    });
    return { message: 8007, status: true };
  },

  purchaseValidity(call, { msisdn, month: months }) {
    const refuse = (message: string) => ({ message: 8202, data: { message } });
    const line = call.knownLine(msisdn);
    // The kind of line and the length are settled before the charge, because the price of 18 for 6
    // months or 25 for 12 depends on a valid choice.
    if (line.userType !== 'PREPAID') return refuse('This number is not prepaid number.');
    if (months !== 6 && months !== 12) return refuse('This extension is not available.');
    const problem = payFromAirtime(line, months === 6 ? 18 : 25);
    if (problem) return refuse(problem);
    // Follows the payment, so a line without enough airtime keeps its old validity.
    extendValidity(line, months);
    return { message: 8201, status: true };
  },

  // The number goes through ownLine first, so the history of another person's line can't be
  // requested. The transfer history works in the same way.
  getSeasonPassPurchaseHistory: (call, { msisdn }) => ({
    message: 'success',
    status: true,
    data: passPurchases(call, String(call.ownLine(msisdn).msisdn)),
  }),

  getSeasonPassTransferHistory: (call, { msisdn }) => ({
    message: 'success',
    status: true,
    data: quotaTransfers(call, String(call.ownLine(msisdn).msisdn)),
  }),
};
