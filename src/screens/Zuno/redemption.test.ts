import { canRedeem, redemptionOf } from './redemption';

const reward = { _id: 'r1', name: 'A coffee', pointsRequired: '151', startDate: '2024-03-05' };

test.each([
  [151, true],
  [150.9, false],
  [undefined, false],
])('with %s points a reward for 151 can be had: %s', (points, can) =>
  expect(canRedeem(reward, points)).toBe(can),
);

test('a reward without a price can be had once the points are known', () => {
  const free = { ...reward, pointsRequired: undefined };
  expect([canRedeem(free, 0), canRedeem(free, undefined)]).toEqual([true, false]);
});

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
  const odd = redemptionOf({ ...reward, startDate: 'soon' }, undefined, null);
  expect([odd.merchantProfileId, odd.salesInfo.salesDate]).toEqual([undefined, undefined]);
});
