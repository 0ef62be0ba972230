/*
 * Answers a user's self-care requests: orders, campaigns, the daily free data and tax invoices.
 * The handlers of `familyAndFriends` are spread in first, so one of the same name below would
 * replace them. Orders go to `createEarlier`, and an invoice is built from a past bill payment and
 * published as a document. `addFreeData` and `dataSubscription` share `claims`: the first writes
 * the day of a claim, the second derives the balance from it.
 */
import type { SelfcareService } from '#/api/selfcareApi';
import { AppConstants } from '#/config/appConstants';
import { billPayments } from '../data/past';
import { familyAndFriends } from '../lines/familyAndFriends';
import { publishDocument } from '../pages/documents';
import type { Implementation } from '../service';
import { createEarlier } from './payment';

/** The day on which each line last claimed its free data. */
const claims = new WeakMap<object, string>();
/**
 * Gives a calendar day in the server's time zone, so claims at 23:59 and 00:01 fall on two
 * different days although two minutes apart.
 */
const today = () => new Date().toDateString();

const campaigns = [
  {
    camp_id: 'reload-and-win',
    title: 'Reload & Win',
    desc: 'Top up RM 50 or more and stand a chance to win a new phone every week.',
    amount: 50,
    transaction_type: [AppConstants.actionCodes.topUpPrepaid],
    media: { image: 'banner-2.webp' },
  },
];

export const selfcareService: Implementation<SelfcareService> = {
  ...familyAndFriends,

  selfCareAddOrder(call, order) {
    const { id, message } = createEarlier(call, order);
    // Without an `id` there is no order: `data` stays falsy, and the answer has status 0 and the
    // message. The code is 24193 in both cases.
    const data = id && { CreateOrderResult: { RefNo: id } };
    return { code: 24193, data: data ? { status: 1, data } : { status: 0, message } };
  },

  getUpsellCampaign: () => ({ code: 21015, status: true, data: campaigns }),

  addFreeData(call, { msisdn }) {
    const line = call.ownLine(msisdn);
    // The key is the line object itself, so this works as long as `ownLine` returns the same
    // object for a number.
    if (claims.get(line) === today()) {
      const message = 'You have already redeemed the free data of today.';
      return { code: 24366, data: { status: false, message } };
    }
    claims.set(line, today());
    return { code: 24365, data: { status: true, message: `1 GB of free data is on ${msisdn}.` } };
  },

  dataSubscription(call, { msisdn }) {
    const freeDataBalance = claims.get(call.ownLine(msisdn)) === today() ? '1 GB' : '0 MB';
    return { code: 24262, data: { status: true, data: { freeDataBalance } } };
  },

  /** Returns the invoice only for one of the user's own payments. The order's number is not enough. */
  getSelfcareGSTInvoice(call, { orderid }) {
    const payment = call.person.lines
      .flatMap((msisdn) => billPayments(call, call.ownLine(msisdn)))
      .find(({ paymentID }) => paymentID === orderid);
    if (!payment) return { code: 24079, data: { status: 0 } };
    const url = publishDocument(call, {
      title: 'Tax invoice',
      total: Number(payment.amount),
      rows: [
        ['Paid on', payment.paymentDate],
        ['Paid by', payment.buyerID],
        ['Method', payment.paymentMethod],
        ['Order', orderid],
      ],
    });
    return { code: 24078, data: { status: 1, data: { url } } };
  },
};
