import type {
  AddOnProduct,
  DataSubscriptionProduct,
  LoyaltyAddOn,
  OneTimeDealOffer,
  WelcomeDealOffer,
} from '#/api/dataPlanApi';
import type { BoughtAddOn, Person } from '../records';

/** A data pack that lines can add, with its size in GB. */
export type Pack = AddOnProduct & { gigabytes: number };

const pack = (code: string, gigabytes: number, price: number): Pack => ({
  code,
  volume: gigabytes < 1 ? `${gigabytes * 1024}MB` : `${gigabytes}GB`,
  price,
  gigabytes,
});

export const prepaidPacks = [
  pack('ADDP512', 0.5, 3),
  pack('ADDP1', 1, 5),
  pack('ADDP3', 3, 10),
  pack('ADDP8', 8, 20),
];
export const postpaidPacks = [
  pack('ADDK1', 1, 6),
  pack('ADDK5', 5, 15),
  pack('ADDK10', 10, 25),
  pack('ADDK30', 30, 50),
];
export const dailyPacks = [pack('GMR1', 1, 1), pack('GMR3', 3, 2.5), pack('GMR10', 10, 6)];

/** Returns the pack with this code if a line of this type can add it. */
export const findPack = (userType: string | undefined, code: string) =>
  [...(userType === 'PREPAID' ? prepaidPacks : postpaidPacks), ...dailyPacks].find(
    (one) => one.code === code,
  );

/** A code is a letter and the amount of data. An amount without a unit is in MB. */
export const loyaltyPacks: (LoyaltyAddOn & { gigabytes: number })[] = [
  { itemcode: 'L500', pointrequired: 50, gigabytes: 0.5 },
  { itemcode: 'L1GB', pointrequired: 90, gigabytes: 1 },
  { itemcode: 'L5GB', pointrequired: 400, gigabytes: 5 },
];

const subscription = (
  code: string,
  price: number,
  volume: number,
  more: Partial<DataSubscriptionProduct> = {},
): DataSubscriptionProduct => ({
  code,
  price,
  volume,
  AirtimeOnly: false,
  AutoRenew: true,
  ...more,
});

/** "DAYX" in a code means a day, "WKX" a week, everything else a month. */
export const subscriptions = [
  subscription('DAYX500', 1, 500, { AutoRenew: false }),
  subscription('DAYX1000', 2, 1000, { AutoRenew: false }),
  subscription('DAYX3000', 5, 3000, { AutoRenew: false }),
  subscription('WKX5', 8, 5120),
  subscription('WKX10', 12, 10240, { AirtimeOnly: true }),
  subscription('MNX20', 30, 20480),
  subscription('MNX50', 48, 51200),
  subscription('BIX15', 25, 15360, { BasicInternet: true, BiVolume: 102400 }),
  subscription('BIX40', 40, 40960, { BasicInternet: true, BiVolume: 204800, AutoRenew: false }),
];

export const welcomeDeals: WelcomeDealOffer[] = [
  { spCode: 'WELCOME15', Price: 15, Counter: ['10GB', '5GB (4G)', '100Mins', '20SMS'] },
  { spCode: 'WELCOME30', Price: 30, Counter: ['40GB', 'Unlimited calls', '50SMS'] },
];

export const oneTimeDeals: OneTimeDealOffer[] = [
  {
    id: 'deal-10',
    name: 'Weekend 10 GB',
    description: 'Ten gigabytes for the weekend, once for each line.',
    price: 10,
    deal: { data: 10 },
  },
  {
    id: 'deal-25',
    name: 'Festive 30 GB',
    description: 'Thirty gigabytes to share with the whole family.',
    price: 25,
    deal: { data: 30 },
  },
  {
    id: 'deal-coffee',
    name: 'Coffee for two',
    description: 'A voucher for two cups at any Kopi Senja. It brings no data.',
    price: 12,
    deal: { data: 0 },
  },
];

/** Returns what a user bought for their own line before the stand-in started, newest first. */
export const earlierAddOns = (person: Person): BoughtAddOn[] =>
  [
    { code: 'GMR3', daysAgo: 4 },
    { code: 'ADDK5', daysAgo: 19 },
    { code: 'ADDK1', daysAgo: 48 },
  ].map(({ code, daysAgo }) => {
    const { gigabytes, price } = findPack('POSTPAID', code)!;
    return {
      person,
      msisdn: person.lines[0]!,
      code,
      megabytes: gigabytes * 1024,
      amount: Number(price),
      at: new Date(Date.now() - daysAgo * 24 * 60 * 60 * 1000),
    };
  });
