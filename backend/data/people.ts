/*
 * Builds the users and phone lines that the backend starts with. `prepaidLine` and `postpaid` fill
 * up a short description to a full line, and `seed` puts lines and people together. The two are
 * linked by number only: a person's `lines` holds msisdns, while the line objects stand in a list
 * of their own. Dates count from the moment the code runs. Each call of `seed` makes new people
 * and lines, but family lines share one `GroupInfo` object.
 */
import type { SubscriberLine } from '#/api/dashboardApi';
import type { Person } from '../records';

const day = 24 * 60 * 60 * 1000;
/**
 * Gives the date in UTC, as YYYY-MM-DD. A negative count goes back, so -180 is about half a year
 * ago.
 */
const inDays = (days: number) => new Date(Date.now() + days * day).toISOString().slice(0, 10);

interface Prepaid {
  /** The line has a data subscription. */
  subscribed?: boolean;
  msisdn: string;
  name: string;
  DA: number;
  MA: number;
  wallet: number;
  offerCode?: string;
  prepaidPlan?: string;
  status?: string;
  /**
   * Days until the line expires, 42 if left out.
   */
  days?: number;
  isFamily?: boolean;
}

/**
 * One count of days sets both `prepaidExpired` and `balanceExpirationDate`, so the two agree. The
 * MAIN account holds the sum of DA and MA: 8.2 and 15 give 23.2. `DataBalance` is missing only if
 * `subscribed` is false; leaving the field out counts as subscribed, and spreading `false` adds no
 * key at all.
 */
export const prepaidLine = (line: Prepaid): SubscriberLine => ({
  msisdn: line.msisdn,
  userType: 'PREPAID',
  isFamily: line.isFamily ?? false,
  SubscriberInfo: {
    name: line.name,
    plan: 'PREPAID',
    prepaidPlan: line.prepaidPlan,
    offerCode: line.offerCode ?? 'Quilo Offer',
    status: line.status ?? 'Activated',
    wallet: line.wallet.toFixed(2),
    DA: line.DA,
    MA: line.MA,
    bonusPoint: 120,
    prepaidExpired: inDays(line.days ?? 42),
    RemainedFreeSMSes: 20,
    effectiveOn: inDays(-180),
    ContractEnd: '',
    UnlimitedData: false,
    UnlimitedVoice: false,
    UnlimitedSMS: false,
    esim: 'No',
  },
  SeasonPass: { data: '12.5 GB', minutes: '180', SMS: '40' },
  ...(line.subscribed !== false && {
    DataBalance: { balusage: '3.2 GB', enddate: `${inDays(20)} 23:59:59` },
  }),
  TotalBonusPoints: 120,
  profile: { principalLine: true, TARVO: true },
  addInfo: { plan: 'PREPAID' },
  balanceExpirationDate: inDays(line.days ?? 42),
  subAccount: [{ accountCode: 'MAIN', balance: line.DA + line.MA }],
});

/**
 * Made once at load and put into each family line as the same object, so a change through one line
 * would show in all of them.
 */
const family: SubscriberLine['GroupInfo'] = {
  amount_due: 64.5,
  unbilled: 7.2,
  status: 'activated',
  billing_cycle: 20,
  creation_date: inDays(-500),
  parameters: { init_data: 50 * 2 ** 30, unli_off_net_voice: true },
};

interface Postpaid {
  msisdn: string;
  name: string;
  plan: string;
  due: number;
  wallet: number;
  isFamily?: boolean;
  postpaidType?: string;
  /**
   * The day of the month for the bills, 15 if left out.
   */
  cycle?: number;
  /** The line has no contract, so its plan can change. */
  free?: boolean;
}

/**
 * `due` goes into the line twice, in `SubscriberInfo` and at the top level, and the copies don't
 * follow each other afterwards. `isFamily` changes several fields together: the line gets a group
 * id, a parameter set and `GroupInfo`, has no `SeasonPass` and is no principal line. `free`
 * empties `ContractEnd`, which is otherwise 400 days ahead. The account number is a 7 and the last
 * eight digits of the msisdn.
 */
const postpaid = (line: Postpaid): SubscriberLine => ({
  msisdn: line.msisdn,
  userType: 'POSTPAID',
  isFamily: line.isFamily ?? false,
  SubscriberInfo: {
    name: line.name,
    plan: line.plan,
    plan_name: `Kestrel ${line.plan}`,
    offerCode: 'Kestrel Offer',
    status: 'Activated',
    wallet: line.wallet.toFixed(2),
    bonusPoint: 860,
    amountDue: line.due,
    unbilledAmount: 18.45,
    minCommitment: 89,
    subsAvailable: 60,
    entitlement: 29,
    billCycleDay: line.cycle ?? 15,
    payBefore: inDays(12),
    ContractEnd: line.free ? '' : inDays(400),
    group_id: line.isFamily ? 'FG-1004' : undefined,
    effectiveOn: inDays(-330),
    account_number: `7${line.msisdn.slice(-8)}`,
    UnlimitedData: false,
    UnlimitedVoice: true,
    UnlimitedSMS: false,
    postpaidType: line.postpaidType ?? 'KESTREL',
    esim: 'No',
    parameter_set: line.isFamily ? { init_off_net_sms: 50 } : undefined,
  },
  // Family lines share the quota of their plan.
  ...(line.isFamily
    ? { GroupInfo: family }
    : { SeasonPass: { data: '48.7 GB', minutes: '0', SMS: '100' } }),
  profile: { principalLine: !line.isFamily, TARVO: true },
  addInfo: { plan: 'POSTPAID' },
  planInfo: line.plan,
  amountDue: line.due,
});

/** Returns the test users and their lines. The README says what each user is for. */
export function seed(): { people: Person[]; lines: SubscriberLine[] } {
  // These names are also the keys of `identity`: a line with another spelling would get no
  // `subscriberId`.
  const aisyah = 'AISYAH BINTI RAHMAN';
  const daniel = 'DANIEL LIM WEI JIAN';
  const kumar = 'KUMAR A/L RAJAN';
  const farid = 'FARID BIN OSMAN';
  const hana = 'HANA LEE MIN';
  const ravi = 'RAVI A/L SURESH';
  // User 1004 has most of the special cases: a line that ends in 3 days and has no data
  // subscription, one with its own prepaid plan, a barred one, one with nothing due and no
  // contract, and a family line. The last entry is spread open because `Prepaid` has no field for
  // `State`. The line of user 1007 is in nobody's `lines`.
  const lines = [
    postpaid({ msisdn: '60123456789', name: aisyah, plan: 'K89DB', due: 128.5, wallet: 150 }),
    prepaidLine({ msisdn: '60139876543', name: aisyah, DA: 8.2, MA: 15, wallet: 35.6 }),
    prepaidLine({ msisdn: '60112223344', name: daniel, DA: 0, MA: 12.5, wallet: 5 }),
    postpaid({ msisdn: '60165550001', name: kumar, plan: 'K150_FC', due: 310.75, wallet: 80 }),
    prepaidLine({
      msisdn: '60165550002',
      name: kumar,
      DA: 2,
      MA: 4.6,
      wallet: 10,
      days: 3,
      subscribed: false,
    }),
    prepaidLine({
      msisdn: '60165550003',
      name: kumar,
      DA: 0,
      MA: 0,
      wallet: 0,
      offerCode: 'Zimmo Offer',
      prepaidPlan: 'Zimmo 35',
    }),
    prepaidLine({
      msisdn: '60165550004',
      name: kumar,
      DA: 0,
      MA: 1.3,
      wallet: 0,
      status: 'Barred',
    }),
    postpaid({
      msisdn: '60165550005',
      name: kumar,
      plan: 'K89DB',
      due: 0,
      wallet: 0,
      postpaidType: 'DB',
      free: true,
    }),
    postpaid({
      msisdn: '60165550006',
      name: kumar,
      plan: 'FAM50',
      due: 0,
      wallet: 0,
      isFamily: true,
      free: true,
    }),
    postpaid({
      msisdn: '60198887777',
      name: farid,
      plan: 'K89DB',
      due: 45,
      wallet: 1200,
      free: true,
    }),
    prepaidLine({ msisdn: '60183004455', name: hana, DA: 0, MA: 9.9, wallet: 20 }),
    {
      ...prepaidLine({
        msisdn: '60132221100',
        name: ravi,
        DA: 0,
        MA: 0,
        wallet: 0,
        status: 'Blocked',
      }),
      State: 'Purged',
    },
  ];
  // The lookup goes by name, so all lines of one holder get the same `subscriberId`. Both helpers
  // set the name, which is why the `!` marks hold.
  for (const line of lines) line.subscriberId = identity[line.SubscriberInfo!.name!];

  // The order of the spreads decides what wins. `more` can replace the empty `lines`, but not
  // `user`, which comes after it. Within `user` the given fields come last, so they can replace
  // `emailVerified` or `profileId`, while the type keeps out the three ids made from `id`.
  const person = (
    id: string,
    user: Omit<Person['user'], 'id' | '_id' | 'userId'>,
    more: Partial<Person>,
  ): Person => ({
    id,
    lines: [],
    ...more,
    user: { id, _id: `r${id}`, userId: id, profileId: `p${id}`, emailVerified: 0, ...user },
  });

  // The first number in `lines` is the user's main line; the older history and the referral
  // rewards go by it. Each number needs a line with that msisdn in the list above. Users 1003,
  // 1006 and 1007 start with no lines.
  const people = [
    person(
      '1001',
      {
        MSISDN: '60123456789',
        email: 'aisyah@example.com',
        firstName: 'Aisyah',
        lastName: 'Rahman',
        profileImage: 'avatar-1.webp',
        isTarvoUser: true,
        pinReset: false,
        referralCode: 'AISYAH88',
        address: [
          {
            address_type_id: 1,
            street: '12 Jalan SS 2/24',
            city_id: 111,
            state_id: 11,
            country_id: 1,
            postal_code: '47300',
          },
        ],
      },
      {
        password: 'Kestrel123',
        pin: '246810',
        lines: ['60123456789', '60139876543'],
        lineForm: 'alone',
        favourites: [
          { SubLineMSISDN: '60112223344', NickName: 'Daniel' },
          { SubLineMSISDN: '60198887777', NickName: 'Farid (shop)' },
          { SubLineMSISDN: '60165550006' },
        ],
        cards: [
          {
            SavedCardId: '1',
            CardNumber: '4242 **** **** 4242',
            CardName: 'Aisyah Rahman',
            TokenId: 'card-1',
          },
        ],
      },
    ),
    person(
      '1002',
      {
        MSISDN: '60112223344',
        email: 'daniel@example.com',
        firstName: 'Daniel',
        lastName: 'Lim',
        isTarvoUser: true,
        pinReset: true,
        referralCode: 'DANIEL21',
      },
      { password: 'Kestrel123', lines: ['60112223344'] },
    ),
    person(
      '1003',
      {
        MSISDN: '60177001122',
        email: 'meiling@example.com',
        firstName: 'Mei Ling',
        lastName: 'Tan',
        isTarvoUser: false,
        pinReset: false,
      },
      { password: 'Kestrel123' },
    ),
    person(
      '1004',
      {
        MSISDN: '60165550001',
        email: 'kumar@example.com',
        firstName: 'Kumar',
        lastName: 'Rajan',
        profileImage: 'avatar-2.webp',
        isTarvoUser: true,
        pinReset: false,
        referralCode: 'KUMAR05',
      },
      {
        password: 'Kestrel123',
        pin: '135790',
        dealer: 'KD1004',
        lineForm: 'list',
        renewal: 'extends',
        lines: [1, 2, 3, 4, 5, 6].map((last) => `6016555000${last}`),
      },
    ),
    person(
      '1005',
      {
        MSISDN: '60198887777',
        email: 'farid@example.com',
        firstName: 'Farid',
        lastName: 'Osman',
        isTarvoUser: true,
        pinReset: false,
      },
      { password: 'Kestrel123', pin: '112358', lines: ['60198887777'], dealer: 'KD1005' },
    ),
    person(
      '1006',
      {
        MSISDN: '60145556677',
        email: 'nadia@example.com',
        firstName: 'Nadia',
        lastName: 'Yusof',
        isTarvoUser: false,
        pinReset: false,
      },
      { password: 'Kestrel123', passwordExpired: true },
    ),
    person(
      '1007',
      {
        MSISDN: '60183004455',
        email: 'hana@example.com',
        firstName: 'Hana',
        lastName: 'Lee',
        isTarvoUser: false,
        pinReset: false,
      },
      { password: 'Kestrel123' },
    ),
    person(
      '1008',
      {
        MSISDN: '60132221100',
        email: 'ravi@example.com',
        firstName: 'Ravi',
        lastName: 'Suresh',
        isTarvoUser: true,
        pinReset: false,
      },
      { password: 'Kestrel123', pin: '864209', lines: ['60132221100'] },
    ),
  ];
  return { people, lines };
}

/**
 * Keyed by the exact name on the line. It may stand below `seed` because it is read only when
 * `seed` is called, so nothing may call `seed` while this module is still loading.
 */
const identity: Record<string, string> = {
  'AISYAH BINTI RAHMAN': '900512-10-5566',
  'DANIEL LIM WEI JIAN': '970301-14-1177',
  'KUMAR A/L RAJAN': '810823-08-6021',
  'FARID BIN OSMAN': '850617-01-5123',
  'HANA LEE MIN': '990924-07-5310',
  'RAVI A/L SURESH': '880214-10-5029',
};
