import { missingPoints, redemptionOf } from './redemption';

const reward = { _id: 'r1', name: 'A coffee', pointsRequired: '151', startDate: '05-03-2024' };

test.each([
  ['151', 151, 0],
  ['151', 150.9, 1],
  ['151', undefined, NaN],
  [undefined, 0, 0],
])('for a reward of %s points, %s points are short by %s', (pointsRequired, points, missing) =>
  expect(missingPoints({ ...reward, pointsRequired }, points)).toBe(missing),
);

test('a redemption names the reward, its first day and the first merchant that is active', () => {
  const merchants = [
    { id: 'a', status: 'closed' },
    { id: 'b', status: 'Active' },
    { id: 'c', status: 'active' },
  ];
  expect(redemptionOf(reward, merchants, '1001')).toMatchObject({
    merchantProfileId: 'c',
    externalMemberNumber: '1001',
    transactionAmount: '151',
    salesInfo: { salesDocumentNumber: 'r1', salesDate: '2024-03-05T00:00:00.000Z' },
  });
  expect(redemptionOf(reward, undefined, null).merchantProfileId).toBeUndefined();
});

test.each([
  ['2024-03-05', '2024-03-05T00:00:00.000Z'],
  ['2024-03-05 00:00:00', '2024-03-05T00:00:00.000Z'],
  ['2024-03-04T16:00:00.000Z', '2024-03-04T16:00:00.000Z'],
  ['2024-03-05T00:00:00+08:00', '2024-03-04T16:00:00.000Z'],
  ['soon', undefined],
  [undefined, undefined],
])('in every time zone, the first day %s is sent as %s', (startDate, stamp) =>
  expect(redemptionOf({ ...reward, startDate }, [], '1001').salesInfo.salesDate).toBe(stamp),
);
