import { randomInt, randomUUID } from 'node:crypto';

import type { RewardVoucher } from '#/api/rewardVoucher';
import { dateParser } from '#/utils/dates';

const day = 24 * 60 * 60 * 1000;

/** A merchant that offers rewards, with the type of its vouchers. */
export interface RewardMerchant extends Pick<
  RewardVoucher,
  'idmerchant' | 'barcodeType' | 'rewardType'
> {
  name: string;
  logo?: string;
}

const shown = { rewardType: 'NONTARVO' };
const tarvo: RewardMerchant = { idmerchant: '1', name: 'TARVO', logo: 'tile-zuno.webp' };

export const rewardMerchants = {
  tarvo,
  prize: { ...tarvo, barcodeType: 'PHYSICAL' },
  cinema: { ...tarvo, ...shown, barcodeType: 'NAN' },
  cafe: { idmerchant: '2', name: 'Kopi Senja', ...shown, barcodeType: 'EAN-13' },
  gadgets: {
    idmerchant: '3',
    name: 'Meranti Gadgets',
    logo: 'merchant-1.webp',
    ...shown,
    barcodeType: 'NAN',
  },
  home: { idmerchant: '4', name: 'Rumah Senja', logo: 'merchant-2.webp', ...shown },
  pharmacy: {
    idmerchant: '5',
    name: 'Farmasi Kasturi',
    logo: 'goods-health-guide.webp',
    ...shown,
    barcodeType: 'Code 128',
  },
} satisfies Record<string, RewardMerchant>;

/** The terms of each merchant. Merchant 4 has none. */
export const termsOf: Record<string, string[]> = {
  1: ['Good for the line that it is redeemed for.', 'It can’t be changed into money.'],
  2: ['Show the barcode before you order.', 'One voucher a visit.', 'Not on public holidays.'],
  3: ['Type the code in before you pay at merantigadgets.example.', 'From RM 50 on.'],
  5: ['Not for medicine on prescription.'],
};

/** Returns a voucher that has not been redeemed. */
export const newVoucher = (
  { name, logo, ...form }: RewardMerchant,
  voucherValue: string,
  days = 90,
): RewardVoucher => ({
  ...form,
  idvoucher: randomUUID(),
  merchantname: name,
  merchantLogo: logo,
  voucherValue,
  allowchannel: '11',
  expired: dateParser(Date.now() + days * day, 'DD-MM-YYYY'),
  transfertoown: 'No',
  transferable: 'No',
});

/** Returns a random EAN-13 code. The last digit is the checksum of the others. */
function ean13() {
  const digits = Array.from({ length: 12 }, () => randomInt(10));
  const sum = digits.reduce((total, digit, at) => total + digit * (at % 2 ? 3 : 1), 0);
  return [...digits, (10 - (sum % 10)) % 10].join('');
}

/** Returns a voucher as redeemed, with its code. */
export const redeemedVoucher = (voucher: RewardVoucher, at = Date.now()): RewardVoucher => ({
  ...voucher,
  redeem: dateParser(at, 'DD-MM-YYYY'),
  serial: voucher.barcodeType === 'EAN-13' ? ean13() : randomUUID().slice(0, 12).toUpperCase(),
});
