import { randomInt, randomUUID } from 'node:crypto';

import type { PurchasedSoftpin } from '#/api/softpinApi';
import { dateParser } from '#/utils/dates';
import { perPerson } from '../lists';

const day = 24 * 60 * 60 * 1000;
const digits = (count: number) => Array.from({ length: count }, () => randomInt(10)).join('');

/** The face values on sale, in RM. */
export const faceValues = [5, 10, 30, 50, 100];

/** Returns a new PIN. It is valid for half a year. */
export function newSoftpin(category: number, daysAgo = 0): PurchasedSoftpin {
  const createdAt = Date.now() - daysAgo * day;
  const expiredAt = createdAt + 180 * day;
  return {
    _id: randomUUID(),
    pinNumber: digits(16),
    serialNumber: digits(10),
    category,
    createdAt,
    expiredAt,
    newexpireDate: dateParser(expiredAt),
  };
}

/** The PINs that each user has bought, newest first. */
export const softpinsOf = perPerson((person): PurchasedSoftpin[] => {
  if (!person.pin) return [];
  const redeemed = { isRedeemed: true, redeemedAt: dateParser(Date.now() - 20 * day) };
  const shared = { isShared: true, sharedAt: dateParser(Date.now() - 9 * day) };
  return [
    ...Array.from({ length: 12 }, (_, at) => newSoftpin(faceValues[at % 3]!, at)),
    { ...newSoftpin(10, 12), ...shared },
    { ...newSoftpin(30, 25), ...redeemed },
    { ...newSoftpin(5, 31), ...redeemed, ...shared },
    newSoftpin(10, 200),
  ];
});
