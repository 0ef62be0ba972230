import type { SubscriberLine } from '#/api/dashboardApi';
import { paymentApi } from '#/api/paymentApi';
import { AppConstants } from '#/config/appConstants';
import type { Payment } from '#/hooks/usePayment';
import type { Translate } from '#/hooks/useText';
import { type LineView, lineView } from '#/utils/lineView';
import { money, sameNumber } from '#/utils/values';

const { actionCodes, orderFrom, orderType } = AppConstants;

/** The two things that a person pays for line by line. */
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

export const methods = { card: 0, eWallet: 1, onlineBanking: 2 } as const;
export type Method = (typeof methods)[keyof typeof methods];

/** The line whose e-wallet pays: the one selected on the dashboard, else the first. */
export function payingLine(lines: SubscriberLine[], selected: unknown): LineView | undefined {
  const line = lines.find(({ msisdn }) => sameNumber(msisdn, selected)) ?? lines[0];
  return line && lineView(line);
}

/** Family lines and lines on a partner's offer do not pay from an e-wallet. */
export const hasWallet = (payer?: LineView): payer is LineView =>
  !!payer && !payer.isFamily && !payer.isPartner;

export interface Choice {
  purchase: PurchaseName;
  /** The number paid for. */
  msisdn: string;
  amount: number;
  method?: Method;
  payer?: LineView;
}

export const leastAmount = (method?: Method) => (method === methods.eWallet ? 0.01 : 10);

/** What is wrong with a choice, for each field by itself. */
export function problems({ msisdn, amount, method, payer }: Choice, translate: Translate) {
  const found: { msisdn?: string; amount?: string; method?: string } = {};
  if (!/^60\d{8,10}$/.test(msisdn)) found.msisdn = translate('InvalidMobileNumber');

  if (amount > 1000) found.amount = translate('TheAmountMustBeLessThanRM1000');
  else if (amount < leastAmount(method)) {
    found.amount = translate(
      method === methods.eWallet ? 'TheAmountMustBeMoreThanRM001' : 'TheAmountMustBeMoreThanRM10',
    );
  } else if (method === methods.eWallet && amount > Number(payer?.wallet ?? 0)) {
    found.amount = 'Your e-wallet balance is not enough for this payment.';
  }

  if (method === undefined) found.method = translate('selectMoney');
  return found;
}

/** The payment that a choice asks for. `name` is the payer's. */
export function paymentFor(choice: Choice, name: string, translate: Translate): Payment {
  const { purchase, msisdn, amount, method, payer } = choice;
  const { action, orderType, userType, describe } = purchases[purchase];
  const description = describe(msisdn, amount);
  const payee = { msisdn, userType };

  if (method !== methods.eWallet || !payer) {
    const order = {
      actionKey: action,
      orderType,
      amount,
      gstAmount: 0,
      orderFrom,
      msisdn,
      description,
      paymentMethod: method === methods.card ? 2 : 999,
      userName: name,
    } as const;
    return { purchase, payee, by: order };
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
      payer: payer.number,
      send: () =>
        msisdn === payer.number
          ? paymentApi.WalletToOWn(wallet)
          : paymentApi.WalletToOther({ ...wallet, tmsisdn: msisdn }),
      success: translate('succesfulPayBill', { amount: money(amount), msisdn }),
    },
  };
}
