import { byDay, freeData } from './rebateView';

test.each([
  ['2048 MB left', 1, [0, 'MB']],
  [' 1536', 0.75, [512, 'MB']],
  ['512 MB', 0.25, [1.5, 'GB']],
  ['1', 1 / 2048, [1.9, 'GB']],
  ['0', 0, [2, 'GB']],
  ['4096', 1, [0, 'MB']],
  ['none', 0, [0, 'MB']],
  [undefined, 0, undefined],
])('with free data of %p left, the share is %p, and %p are used', (freeDataBalance, share, used) =>
  expect(freeData({ freeDataBalance })).toEqual({ share, used }),
);

test('redemptions are grouped by day, also those with an unreadable date', () => {
  const dates = ['2021-04-05 09:30:00', '2020-04-05 08:00:00', 'yesterday', '2021-04-05 23:05:00'];
  const days = byDay(dates.map((redeemon) => ({ redeemon, redeemtype: '2GB', msisdn: '601' })));
  expect(days.map(({ title, entries }) => [title, ...entries.map(({ time }) => time)])).toEqual([
    ['Apr 05, 2021', '09:30', '23:05'],
    ['Apr 05, 2020', '08:00'],
    ['yesterday', ''],
  ]);
});
