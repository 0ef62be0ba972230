import type { SuperAppUser } from '#/api/authApi';
import type { SubscriberLine } from '#/api/dashboardApi';
import { seasonPassApi } from '#/api/seasonPassApi';
import { AppConstants } from '#/config/appConstants';
import { buyPassByAirtime } from '#/hooks/seasonPasses';
import type { PaymentRequest } from '#/hooks/usePayment';
import type { LineView } from '#/utils/lineView';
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
  token?: string;
}

/** The service expects the word "null" in place of an empty text. */
const orNull = (text?: string) => (text === '' ? 'null' : text);

/** The payment for a season pass: at the gateway, from an e-wallet, or from the airtime of the line itself. */
export function passPayment({
  pass,
  line,
  method,
  payer,
  name,
  user,
  token,
}: Purchase): PaymentRequest {
  const { amount, idproduct: idProduct, prodcode: prodCode } = pass;
  const msisdn = String(line.msisdn);
  const action =
    line.userType === 'POSTPAID'
      ? actionCodes.purchaseSeasonPassKestrel
      : actionCodes.purchaseSeasonPassPrepaid;
  const happyHour = isHappyHour(pass) ? 1 : 0;
  const description = `${line.userType} - Season Pass ${pass.proddesc} Purchase (${msisdn})`;
  const purchase = 'seasonPass';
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
    return {
      purchase,
      by: {
        subject,
        order,
        payer: msisdn,
        send: (signed: typeof order & { pin: string }) =>
          buyPassByAirtime({ ...signed, access_token: token }),
        paid: [8002],
        refused: 'Airtime transfer failed',
        success: (answer) => answer.data?.message ?? 'Airtime succesful transfer',
      },
    };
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
    return {
      purchase,
      by: {
        subject,
        payer: payer.number,
        send: () => seasonPassApi.seasonPassEwallet(order),
        refused: 'Payment Failed',
        success: 'Purchase SeasonPass Successfully',
      },
    };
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
  return { purchase, by: order };
}
