import type { ApiAnswer } from '#/api/client';
import { type AddOnProduct, type DataPurchase, dataPlanApi } from '#/api/dataPlanApi';
import type { PaymentOrder } from '#/api/paymentApi';
import { AppConstants } from '#/config/appConstants';
import { directly, paidWith } from '#/hooks/payments/ways';
import type { Translate } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import { channelOf, type Method } from '#/utils/paymentMethods';
import { isYes, recordsIn } from '#/utils/values';

const { actionCodes, orderFrom } = AppConstants;

/** A pack of data that a line can add. "daily" data ends at midnight, and "points" packs cost loyalty points. */
export interface AddOn {
  kind: 'data' | 'points' | 'daily';
  code: string;
  label: string;
  /** In RM, or in points. */
  price: number | string;
}

/** "1GB - RM5", or "500MB - 50pts". */
export const packText = ({ kind, label, price }: AddOn, translate: Translate) =>
  `${label} - ${kind === 'points' ? `${price}${translate('pts')}` : `RM${price}`}`;

/**
 * Makes a label of a code. Its first letter means nothing to the user, and an amount without a unit is in MB.
 */
const loyaltyLabel = (code: string) => (code.includes('GB') ? code.slice(1) : `${code.slice(1)}MB`);

type Packs = ApiAnswer & { data?: { DataList?: AddOnProduct[] } };

/** Returns the packs of an answer, or none when the request was refused. */
const read = (kind: AddOn['kind'], { status, data }: Packs): AddOn[] =>
  recordsIn(isYes(status) ? data?.DataList : [])
    .filter(({ code }) => code)
    .map(({ code, volume, price }) => ({
      kind,
      code,
      label: volume ?? '–',
      price: price ?? '–',
    }));

async function loadLoyaltyPacks(): Promise<AddOn[]> {
  const { status, data } = await dataPlanApi.dataAddOnListLoyaltyPoint();
  return recordsIn(isYes(status) ? data : [])
    .filter(({ itemcode }) => itemcode)
    .map(({ itemcode, pointrequired }) => ({
      kind: 'points',
      code: itemcode,
      label: loyaltyLabel(itemcode),
      price: pointrequired ?? '–',
    }));
}

/** Returns the requests for the packs that a line can add. */
export const addOnsFor = (msisdn: string, isPrepaid: boolean) => [
  async () =>
    read(
      'data',
      await (isPrepaid
        ? dataPlanApi.dataPrepaidAddOnProductList({ msisdn })
        : dataPlanApi.dataPostpaidAddOnProductList()),
    ),
  ...(isPrepaid ? [loadLoyaltyPacks] : []),
  async () => read('daily', await dataPlanApi.dataGetGrmProductList()),
];

/** A pack for a line. */
export interface Purchase {
  addOn: AddOn;
  msisdn: string;
  isPrepaid: boolean;
}

const describe = ({ addOn, msisdn, isPrepaid }: Purchase) =>
  `${isPrepaid ? 'PREPAID' : 'POSTPAID'} - Add On Data - ${addOn.code} (${msisdn})`;

/** Returns the text to show after a purchase. */
export const successOf = ({ addOn, isPrepaid }: Purchase): TextKey => {
  if (isPrepaid) return 'AddOnPrepaidSuccess';
  return addOn.kind === 'daily' ? 'AddOnSuccessGMR' : 'AddOnSuccess';
};

/** From the airtime of a prepaid line, or on the bill of a postpaid line. */
export function fromLine(purchase: Purchase, subName?: string) {
  const { addOn, msisdn, isPrepaid } = purchase;
  const order: DataPurchase = {
    amount: String(addOn.price),
    currency: 'MYR',
    description: describe(purchase),
    dataPack: addOn.code,
    msisdn,
    subName,
  };
  return isPrepaid
    ? directly(() => dataPlanApi.dataPrepaidPurchase(order), paidWith(8011))
    : directly(
        () =>
          dataPlanApi.dataPostpaidPurchase({
            ...order,
            purchaseUsing: 'airtime',
            subName: subName ?? '',
          }),
        { isPaid: ({ status, data }) => isYes(status) || isYes(data?.status) },
      );
}

/** With the loyalty points of the line. */
export const withPoints = ({ addOn, msisdn }: Purchase) =>
  directly(() =>
    dataPlanApi.dataRedeemDataWithLoyaltyPoint({
      itemcode: addOn.code,
      msisdn,
      sourcefrom: orderFrom,
    }),
  );

/** The order for a purchase by card or online banking. */
export const orderFor = (purchase: Purchase, method: Method, userName: string): PaymentOrder => ({
  actionKey: actionCodes.addOnData,
  amount: purchase.addOn.price,
  orderFrom,
  msisdn: purchase.msisdn,
  description: describe(purchase),
  paymentMethod: channelOf(method),
  userName,
  dataPack: purchase.addOn.code,
  isGmr: purchase.addOn.kind === 'daily',
});
