import type { RewardVoucher } from '#/api/rewardVoucher';
import type { PrizeDelivery, PrizeDeliveryAddress } from '#/api/zunoApi';
import type { Translate } from '#/i18n/i18n';
import { toBase64 } from '#/utils/base64';
import { isMailAddress } from '#/utils/email';

/** Names a prize and its winner. The page reads all that follows in its address, so slashes stay as they are. */
export function prizeReference(prize: RewardVoucher, user: string) {
  const { serial = '', idmerchant, voucherValue = '' } = prize;
  return toBase64([serial, idmerchant, user, voucherValue].join(':'));
}

export interface PrizeDeliveryForm {
  subscriberName: string;
  /** Digits only, beginning with 60. */
  msisdn: string;
  deliveryAddress1: string;
  deliveryAddress2: string;
  postCode: string;
  stateValue: string;
  emailAddress: string;
  checkedAgree: boolean;
}

/** Returns the form as it opens: empty, or with the address that was sent earlier. */
export const formOf = (known: PrizeDelivery | null | undefined): PrizeDeliveryForm => ({
  subscriberName: known?.name ?? '',
  msisdn: known?.msisdn ?? '',
  deliveryAddress1: known?.address ?? '',
  deliveryAddress2: known?.address_2 ?? '',
  postCode: known?.post_code ?? '',
  stateValue: known?.state ?? '',
  emailAddress: known?.email ?? '',
  checkedAgree: !!known,
});

/** Pictographs can't be printed on a parcel, and a backslash at the end breaks its label. */
const unprintable = new RegExp(
  [
    '\\\\$',
    '[\\u{10000}-\\u{10ffff}]',
    '[\\u00a9\\u00ae\\u203c\\u2049\\u2122\\u2139\\u2190-\\u21ff\\u231a\\u231b\\u2328\\u23cf\\u23e9-\\u23f3]',
    '[\\u23f8-\\u23fa\\u24c2\\u25aa\\u25ab\\u25b6\\u25c0\\u25fb-\\u25fe\\u2600-\\u27bf\\u2934\\u2935]',
    '[\\u2b05-\\u2b07\\u2b1b\\u2b1c\\u2b50\\u2b55\\u3030\\u303d\\u3297\\u3299]',
    '[\\u0023-\\u0039]\\ufe0f?\\u20e3',
  ].join('|'),
  'u',
);

const required: [name: string, field: Exclude<keyof PrizeDeliveryForm, 'checkedAgree'>][] = [
  ['Name', 'subscriberName'],
  ['Contact Number', 'msisdn'],
  ['Address Line 1', 'deliveryAddress1'],
  ['Address Line 2', 'deliveryAddress2'],
  ['Post Code', 'postCode'],
  ['State', 'stateValue'],
];

/** Returns the problem of each wrong field. Without any problem, the form can be sent. */
export function problemsOf(
  form: PrizeDeliveryForm,
  translate: Translate,
): Partial<Record<keyof PrizeDeliveryForm, string>> {
  const { emailAddress: email, msisdn, checkedAgree } = form;
  const isMissing = (field: string) => translate('RequiredField', { field });
  const found: ReturnType<typeof problemsOf> = {};
  if (email && (!isMailAddress(email) || unprintable.test(email))) {
    found.emailAddress = translate('InvalidEmailAddress');
  }
  for (const [name, field] of required) {
    const isShort = field === 'msisdn' && msisdn.length < 11;
    if (!form[field]) found[field] = isMissing(name);
    else if (isShort || unprintable.test(form[field])) found[field] = `${name} is invalid`;
  }
  if (!checkedAgree) found.checkedAgree = isMissing('Check Terms & Conditions');
  return found;
}

export const deliveryOf = (
  form: PrizeDeliveryForm,
  prize: RewardVoucher | undefined,
): PrizeDeliveryAddress => ({
  address: form.deliveryAddress1,
  address2: form.deliveryAddress2,
  postCode: form.postCode,
  state: form.stateValue,
  voucherName: prize?.voucherValue,
  serialNo: prize?.serial,
  contactNumber: form.msisdn,
  name: form.subscriberName,
  email: form.emailAddress,
  voucherId: prize?.idvoucher,
});
