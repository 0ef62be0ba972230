import type { SubscriberLine } from '#/api/dashboardApi';
import type { DataSubscriptionProduct } from '#/api/dataPlanApi';
import { packCard, groupPacks, isPaidFromPass } from './subscriptionPacks';

const pack = (code: string, more: Partial<DataSubscriptionProduct> = {}) => ({
  code,
  price: 5,
  volume: 3072,
  ...more,
});

test('packs are grouped by term, but packs with Basic Internet have their own group', () => {
  const packs = [
    pack('DAYX1'),
    pack('WKX5'),
    pack('DAYX2', { BasicInternet: true }),
    pack('MNX20', { BasicInternet: false }),
  ];
  const codes = Object.entries(groupPacks(packs)).map(([name, group]) => [
    name,
    group.map(({ code }) => code),
  ]);
  expect(Object.fromEntries(codes)).toEqual({
    MonthlyWeekly: ['WKX5', 'MNX20'],
    XTRA: ['DAYX2'],
    Daily: ['DAYX1'],
  });
});

test.each([
  ['3 GB', {}, false],
  ['3.1 GB', {}, true],
  ['3', { volume: 3000 }, true],
  ['100 GB', { AirtimeOnly: true }, false],
  ['100 GB', { code: 'DAYX3' }, false],
  [undefined, { volume: 1 }, false],
  ['–', {}, undefined],
])('a season pass with %p pays for a pack with %p: %p', (data, more, pays) => {
  const line = { msisdn: '601', userType: 'PREPAID', SeasonPass: { data } } as SubscriberLine;
  expect(isPaidFromPass(packCard(pack('MNX', more)), line)).toBe(pays);
});
