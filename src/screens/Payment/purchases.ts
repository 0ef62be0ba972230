import { paymentApi } from '#/api/paymentApi';
import { AppConstants } from '#/config/appConstants';
import type { Sale } from '#/hooks/payments/usePayment';
import { atGateway, fromWallet } from '#/hooks/payments/ways';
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

/** Returns what is sold for a choice, and how it is paid. `name` is the payer's. */
export function saleOf(choice: PurchaseChoice, name: string, translate: Translate): Sale<object> {
  const { purchase, msisdn, amount, method, payer } = choice;
  const { action, orderType, userType, describe } = purchases[purchase];
  const description = describe(msisdn, amount);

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
    const by = atGateway(order, { purchase, lost: 'Payment Failed' });
    return { by, lines: [msisdn] };
  }

  const wallet = {
    msisdn: payer.number,
    amount,
    currency: 'MYR',
    description,
    subName: name,
    isPrepaid: userType === 'PREPAID',
  } as const;
  const by = fromWallet({
    payer: payer.number,
    subject: `${rm(amount)} → ${msisdn}`,
    send: () =>
      msisdn === payer.number
        ? paymentApi.WalletToOWn(wallet)
        : paymentApi.WalletToOther({ ...wallet, tmsisdn: msisdn }),
  });
  return {
    by,
    lines: [msisdn, payer.number],
    success: translate('succesfulPayBill', { amount: money(amount), msisdn }),
    button: 'Back',
  };
}
