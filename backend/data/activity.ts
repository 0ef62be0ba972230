import type { ActivityEntry } from '#/api/superAppApi';
import { paginate, perPerson } from '../lists';
import type { Call } from '../service';

type Kind = Omit<ActivityEntry, 'createdAt'>;

const done = { status: 1 };
const paid = 'Successful';

/** Payments that are repeated every few days to fill the last half year. */
const habits: Kind[] = [
  {
    actionKey: 1,
    description: 'Bill payment',
    statusMessage: paid,
    amount: 128.5,
    transactionDetail: done,
  },
  {
    actionKey: 101,
    description: 'Points for your bill',
    statusMessage: 'Earned',
    points: 50,
    transactionDetail: done,
  },
  {
    actionKey: 7,
    description: 'Prepaid reload',
    statusMessage: paid,
    amount: 30,
    transactionDetail: done,
  },
  {
    actionKey: 53,
    label: 'Kestrel Marketplace',
    description: 'Power bank 20,000 mAh',
    statusMessage: 'Delivered',
    amount: 99,
    transactionDetail: done,
  },
  {
    actionKey: 12,
    description: 'E-wallet top-up',
    statusMessage: paid,
    amount: 50,
    transactionDetail: done,
  },
  {
    actionKey: 55,
    description: 'Data from your family',
    statusMessage: 'Received',
    transactionDetail: { status: 1, data: 1024 },
  },
  {
    actionKey: 100,
    description: 'A coffee on us',
    statusMessage: 'Redeemed',
    points: 150,
    transactionDetail: done,
  },
  {
    actionKey: 8,
    description: 'Paid at Kopi Kita',
    statusMessage: paid,
    amount: 12.9,
    transactionDetail: done,
  },
  {
    actionKey: 54,
    label: 'Bexa',
    description: 'Starter pack order',
    statusMessage: 'On its way',
    transactionDetail: done,
  },
  {
    actionKey: 9,
    description: 'Season pass, 30 days',
    statusMessage: 'Failed',
    amount: 35,
    transactionDetail: { status: 0 },
  },
];

const day = 24 * 60 * 60 * 1000;

/** Returns the payments from before the stand-in started. A user without a line is new and has none. */
const pastOf = perPerson(({ lines }): ActivityEntry[] =>
  Array.from({ length: lines.length && 46 }, (_, at) => ({
    ...habits[at % habits.length]!,
    createdAt: new Date(Date.now() - (at * 4 + 1) * day).toISOString(),
  })),
);

const statuses: Record<number, string> = { 100: 'Redeemed', 101: 'Earned' };

const categories = [null, [1, 2, 6, 7, 8, 9, 12, 47, 55], [53], [100, 101], [54]];

/** Returns the time at which a date filter begins. */
function since(date: number) {
  const now = new Date();
  const [year, month, today] = [now.getFullYear(), now.getMonth(), now.getDate()];
  const monday = today - ((now.getDay() + 6) % 7);
  const first = [
    0,
    new Date(year, month, today),
    new Date(year, month, monday),
    new Date(year, month),
    new Date(year, 0),
  ];
  return Number(first[date] ?? 0);
}

/** Returns one page of the user's payments, newest first. Those made in the app come first. */
export function activityPage(
  { state, person }: Call,
  { page, date, category }: { page: number; date: number; category: number },
) {
  const payments = state.activity
    .filter((payment) => payment.person === person)
    .map(({ action, amount, points, description, at }) => ({
      actionKey: action,
      description,
      statusMessage: statuses[action] ?? paid,
      amount,
      points,
      createdAt: at,
      transactionDetail: done,
    }));
  const keys = categories[category];
  const rows = [...payments, ...pastOf(person)].filter(
    ({ actionKey, createdAt }) =>
      (!keys || keys.includes(actionKey)) && Number(new Date(createdAt)) >= since(date),
  );
  return paginate(rows, page);
}
