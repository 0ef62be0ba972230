import { paymentApi } from '#/api/paymentApi';
import { AppConstants } from '#/config/appConstants';
import type { PaymentRequest } from '#/hooks/usePayment';
import type { Translate } from '#/i18n/i18n';
import type { LineView } from '#/utils/lineView';
import { channelOf, type Method, methods } from '#/utils/paymentMethods';
import { rm, money } from '#/utils/values';

const { actionCodes, orderFrom, orderType } = AppConstants;

/** The two kinds of payment for a single line. */
export const purchases = {
  payBill: {
    action: actionCodes.payBill,
    orderType: orderType.payBill,
    userType: 'POSTPAID',
    describe: (msisdn: string, amount: number) =>
      `POSTPAID - Kestrel Bill Payment (${msisdn})\nAmount = RM${money(amount)}`,
  },
  topUp: {
    action: actionCodes.topUpPrepaid,
    orderType: orderType.topUpPrepaid,
    userType: 'PREPAID',
    describe: (msisdn: string) => `PREPAID - Top Up Payment (${msisdn})`,
  },
} as const;

export type PurchaseName = keyof typeof purchases;

export interface PurchaseChoice {
  purchase: PurchaseName;
  /** The number paid for. */
  msisdn: string;
  amount: number;
  method?: Method;
  payer?: LineView;
  /** The bill that the user saw on the screen. */
  due?: number;
}

export const leastAmount = (method?: Method) => (method === methods.eWallet ? 0.01 : 10);

export const isMobileNumber = (digits: string) => /^60\d{8,10}$/.test(digits);

/** Returns an error when the e-wallet holds too little, before the user is asked for its code. */
export const walletProblem = (
  amount: number,
  method: Method | undefined,
  payer: LineView | undefined,
  translate: Translate,
) =>
  method === methods.eWallet && payer?.wallet != null && amount > Number(payer.wallet)
    ? translate('WalletTooLow')
    : undefined;

/** Returns the error of each field that is wrong. */
export function problems({ msisdn, amount, method, payer }: PurchaseChoice, translate: Translate) {
  const found: { msisdn?: string; amount?: string; method?: string } = {};
  if (!isMobileNumber(msisdn)) found.msisdn = translate('InvalidMobileNumber');

  if (amount > 1000) found.amount = translate('TheAmountMustBeLessThanRM1000');
  else if (amount < leastAmount(method)) {
    found.amount = translate(
      method === methods.eWallet ? 'TheAmountMustBeMoreThanRM001' : 'TheAmountMustBeMoreThanRM10',
    );
  } else {
    const short = walletProblem(amount, method, payer, translate);
    if (short) found.amount = short;
  }

  if (method === undefined) found.method = translate('selectMoney');
  return found;
}

/** Returns the payment for a choice. `name` is the payer's. */
export function paymentFor(
  choice: PurchaseChoice,
  name: string,
  translate: Translate,
): PaymentRequest {
  const { purchase, msisdn, amount, method, payer, due } = choice;
  const { action, orderType, userType, describe } = purchases[purchase];
  const description = describe(msisdn, amount);
  const payee = { msisdn, userType, due };

  if (method !== methods.eWallet || !payer) {
    const order = {
      actionKey: action,
      orderType,
      amount,
      gstAmount: 0,
      orderFrom,
      msisdn,
      description,
      paymentMethod: channelOf(method),
      userName: name,
    } as const;
    return { purchase, payee, by: order, words: { lost: 'Payment Failed' } };
  }

  const wallet = {
    msisdn: payer.number,
    amount,
    currency: 'MYR',
    description,
    subName: name,
    isPrepaid: userType === 'PREPAID',
  } as const;
  return {
    purchase,
    payee,
    by: {
      subject: `${rm(amount)} → ${msisdn}`,
      payer: payer.number,
      send: () =>
        msisdn === payer.number
          ? paymentApi.WalletToOWn(wallet)
          : paymentApi.WalletToOther({ ...wallet, tmsisdn: msisdn }),
      success: translate('succesfulPayBill', { amount: money(amount), msisdn }),
    },
  };
}
