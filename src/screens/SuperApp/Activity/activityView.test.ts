import { activityView } from './activityView';

const entry = { createdAt: 0, amount: '12.5', points: 40 };

test.each([
  [1, 0, 'RM 12.50'],
  [9, 0, ''],
  [9, 1, 'RM 12.50'],
  [54, 1, ''],
  [55, 0, ''],
  [55, 1, '+ 512 MB'],
  [100, 0, '40 ZUNO'],
  [100, 1, '-40 pts'],
  [101, 1, '+40 pts'],
  [1, 2, ''],
  [999, 1, ''],
])('the amount of action %i with status %i', (actionKey, status, amount) => {
  const shown = activityView({ ...entry, actionKey, transactionDetail: { status, data: 512 } });
  expect(shown.amount).toBe(amount);
});
