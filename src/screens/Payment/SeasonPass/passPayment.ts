import type { SuperAppUser } from '#/api/authApi';
import type { SubscriberLine } from '#/api/dashboardApi';
import type { WalletAnswer } from '#/api/paymentApi';
import { seasonPassApi } from '#/api/seasonPassApi';
import { AppConstants } from '#/config/appConstants';
import type { Sale } from '#/hooks/payments/usePayment';
import { atGateway, fromWallet, withPin } from '#/hooks/payments/ways';
import { buyPassByAirtime } from '#/hooks/seasonPasses';
import { noWith, says } from '#/utils/answers';
import type { LineView } from '#/utils/lineView';
import { successText } from '#/utils/messages';
import { channelOf, type Method, methods } from '#/utils/paymentMethods';
import { rm } from '#/utils/values';
import { isHappyHour, type SeasonPassPackage } from './packages';

const { actionCodes, orderFrom } = AppConstants;

interface Purchase {
  pass: SeasonPassPackage;
  /** The line that gets the pass. */
  line: SubscriberLine;
  method: Method;
  /** The line whose e-wallet may pay. */
  payer?: LineView;
  /** The payer's name. */
  name: string;
  user?: Partial<SuperAppUser>;
}

/** The service expects the word "null" in place of an empty text. */
const orNull = (text?: string) => (text === '' ? 'null' : text);

/** The payment for a season pass: at the gateway, from an e-wallet, or from the airtime of the line itself. */
export function passPayment({ pass, line, method, payer, name, user }: Purchase): Sale<object> {
  const { idproduct: idProduct, prodcode: prodCode } = pass;
  // The list of passes may send its prices as texts, but an order has a number.
  const amount = Number(pass.amount);
  const { msisdn } = line;
  const action =
    line.userType === 'POSTPAID'
      ? actionCodes.purchaseSeasonPassKestrel
      : actionCodes.purchaseSeasonPassPrepaid;
  const happyHour = isHappyHour(pass) ? 1 : 0;
  const description = `${line.userType} - Season Pass ${pass.proddesc} Purchase (${msisdn})`;
  const subject = `${rm(amount)} → ${msisdn}`;
  const common = { amount, idProduct, description, isHappyHour: happyHour } as const;
  const account = { action, currency: 'MYR', email: user?.email, userId: user?.userId } as const;

  if (method === methods.airtime) {
    const { name: subsName, city, address, postalCode } = line.SubscriberInfo ?? {};
    const order = {
      ...common,
      ...account,
      msisdn,
      prodCode,
      gst: pass.ipayGst,
      gstCharge: pass.ipayGstCharge,
      qty: 1,
      subsName,
      city: orNull(city),
      postalAddr: orNull(address),
      postCode: orNull(postalCode),
      // The service's own number for airtime.
      paymentMethod: 1,
    };
    const by = withPin({
      subject,
      order,
      send: buyPassByAirtime,
      isPaid: (answer) => says(answer, 8002),
      no: noWith('Airtime transfer failed'),
    });
    const success = ({ data }: WalletAnswer) => successText({ data }, 'Airtime succesful transfer');
    return { by, lines: [msisdn], quotas: true, success, button: 'Back' };
  }

  if (method === methods.eWallet && payer) {
    const forOther = msisdn !== payer.number && ({ others: 1, destMsisdn: msisdn } as const);
    const order = {
      ...common,
      ...account,
      prodCode,
      msisdn: payer.number,
      subsName: name,
      ...forOther,
    };
    const by = fromWallet({
      subject,
      payer: payer.number,
      send: () => seasonPassApi.seasonPassEwallet(order),
      no: noWith('Payment Failed'),
    });
    const lines = [msisdn, payer.number];
    const success = 'Purchase SeasonPass Successfully';
    return { by, lines, quotas: true, success, button: 'Back' };
  }

  const order = {
    ...common,
    actionKey: action,
    orderFrom,
    msisdn,
    paymentMethod: channelOf(method),
    quantity: 1,
    userName: name,
  } as const;
  const by = atGateway(order, { purchase: 'seasonPass' });
  return { by, lines: [msisdn], quotas: true };
}
