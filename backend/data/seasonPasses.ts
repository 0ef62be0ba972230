/*
 * Holds the passes on sale and works out what a pass adds to a line's quota. A fixed list stands
 * beside short offers that are built anew on each call, and the lookup by product id searches
 * both. The names 'Data', 'Airtime' and 'SMS' must stay the same where counters are written and
 * where the quota is read, or that part of the quota becomes 0.
 */
import type { SeasonPassProduct } from '#/api/seasonPassApi';

const counters = (data: number, minutes: number, sms: number): SeasonPassProduct['counter'] => [
  { spcounterdesc: 'Data', counterval: data.toFixed(2) },
  { spcounterdesc: 'Airtime', counterval: minutes.toFixed(2) },
  { spcounterdesc: 'SMS', counterval: sms.toFixed(2) },
];

/** The season passes. `allowplan` is 0 for all lines, 1 for prepaid lines and 2 for postpaid lines. */
export const seasonPasses: SeasonPassProduct[] = [
  {
    allowplan: 0,
    amount: 10,
    idproduct: 'SP-7',
    prodcode: 'SP7D',
    proddesc: 'Week Pass',
    groupof: 'Weekly',
    counter: counters(6, 60, 20),
  },
  {
    allowplan: 0,
    amount: 35,
    idproduct: 'SP-30',
    prodcode: 'SP30D',
    proddesc: 'Month Pass',
    groupof: 'Monthly',
    counter: counters(30, 300, 100),
    gift: { description: '1 GB for your first video' },
  },
  {
    allowplan: 1,
    amount: 50,
    idproduct: 'SP-P90',
    prodcode: 'SP90P',
    proddesc: 'Quarter Pass',
    groupof: 'Quarterly',
    counter: counters(75, 600, 150),
    addon: [{ description: 'Free calls to three numbers' }, { description: 'Coffee voucher' }],
  },
  {
    allowplan: 2,
    amount: 28,
    idproduct: 'SP-K30',
    prodcode: 'SP30K',
    proddesc: 'Kestrel Boost',
    groupof: 'Monthly',
    counter: { spcounterdesc: 'Data', counterval: '40.00' },
  },
  {
    allowplan: 0,
    amount: 12.5,
    idproduct: 'SP-ADD',
    prodcode: 'SPADD',
    proddesc: 'Extras only',
    groupof: 'Add-ons',
    addon: { description: 'Music streaming for a month' },
  },
];

const hour = 60 * 60 * 1000;
/**
 * Gives a UTC time relative to now. The first 19 characters of the ISO text end at the seconds, so
 * the milliseconds and the Z are dropped.
 */
const at = (hours: number) =>
  new Date(Date.now() + hours * hour).toISOString().slice(0, 19).replace('T', ' ');

/** Offers for a few hours. Each has its own payment methods. */
export const happyHours = (): SeasonPassProduct[] =>
  (
    [
      ['HH-1', 'Happy Hour 5 GB', 3, 5, '1'],
      ['HH-10', 'Happy Hour from your credit', 2, 3, '10'],
      ['HH-100', 'Happy Hour from your e-wallet', 2.5, 4, '100'],
      ['HH-110', 'Happy Hour weekend', 4, 8, '110'],
    ] as const
  ).map(([idproduct, proddesc, amount, data, payusing]) => ({
    allowplan: 0,
    amount,
    idproduct,
    prodcode: idproduct.replace('-', ''),
    proddesc,
    groupof: 'Happy Hour',
    counter: counters(data, 0, 0),
    promoStart: at(-2),
    promoEnd: at(6),
    payusing,
  }));

/**
 * An id of any type is compared as text, and an unknown one gives undefined. The fixed passes are
 * returned as the shared objects themselves, so a change to one stays in the list.
 */
export const findPass = (idproduct: unknown) =>
  [...seasonPasses, ...happyHours()].find((pass) => pass.idproduct === String(idproduct));

/** Returns the quota that a package adds to a line. */
export function quotaIn({ counter }: SeasonPassProduct) {
  // A counter may be a list, a single object or absent; wrapping it in an array and flattening
  // covers all three. SP-K30 has one object, so it gives 40 for data and 0 for the rest, while
  // SP-ADD gives 0 throughout.
  const of = (name: string) =>
    Number([counter ?? []].flat().find((one) => one.spcounterdesc === name)?.counterval ?? 0);
  return { data: of('Data'), minutes: of('Airtime'), sms: of('SMS') };
}
