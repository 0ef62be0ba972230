import type {
  AddOnProduct,
  DataSubscriptionProduct,
  LoyaltyAddOn,
  OneTimeDealOffer,
  WelcomeDealOffer,
} from '#/api/dataPlanApi';

/** The data that lines can add, with what each pack brings in GB. */
type Pack = AddOnProduct & { gigabytes: number };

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

export const loyaltyPacks: (LoyaltyAddOn & { gigabytes: number })[] = [
  { itemcode: 'LOYAL500MB', pointrequired: 50, gigabytes: 0.5 },
  { itemcode: 'LOYAL1GB', pointrequired: 90, gigabytes: 1 },
  { itemcode: 'LOYAL5GB', pointrequired: 400, gigabytes: 5 },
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

/** "WKX" in a code means each week, everything else each month. */
export const subscriptions = [
  subscription('WKX5', 8, 5120),
  subscription('WKX10', 12, 10240, { AirtimeOnly: true }),
  subscription('MNX20', 30, 20480),
  subscription('MNX50', 48, 51200),
  subscription('BIX15', 25, 15360, { BasicInternet: true, BiVolume: 102400 }),
  subscription('BIX40', 40, 40960, { BasicInternet: true, BiVolume: 204800, AutoRenew: false }),
];

export const welcomeDeals: WelcomeDealOffer[] = [
  { spCode: 'WELCOME15', Price: 15, Counter: ['15 GB data', '100 mins', '20 SMS'] },
  { spCode: 'WELCOME30', Price: 30, Counter: ['40 GB data', 'Unlimited calls', '50 SMS'] },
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
    description: 'A voucher for two cups at any Kopi Kita. It brings no data.',
    price: 12,
    deal: { data: 0 },
  },
];
