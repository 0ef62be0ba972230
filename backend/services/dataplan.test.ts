/*
 * Tests purchases, subscriptions and purchase history against a fresh back end, without HTTP.
 * `signIn` makes that state, and the calls that `enter` opens share it, so one person's purchase
 * can be looked at through another's session. Balances are read from the lines themselves and not
 * from the answers.
 */
import type { DataPurchase } from '#/api/dataPlanApi';
import { Call } from '../service';
import { BackendState } from '../state';
import { dataPlanService } from './dataplan';

const postpaid = '60123456789';
const prepaid = '60139876543'; // RM 23.20 of credit and 12.5 GB in its season pass
const favourite = '60112223344'; // RM 12.50 of credit
const stranger = '60165550002';

function signIn(number = postpaid) {
  const state = new BackendState();
  const enter = (msisdn: string) =>
    new Call(
      state,
      state.openSession(state.personByNumber(msisdn)!).token,
      'http://localhost:4000',
    );
  const line = (msisdn: string) => state.lines.get(msisdn)!;
  // The credit is the sum of two amounts, so these tests don't depend on which of them pays.
  const credit = (msisdn: string) =>
    Number(line(msisdn).SubscriberInfo!.DA) + Number(line(msisdn).SubscriberInfo!.MA);
  return { state, enter, call: enter(number), line, credit };
}

/**
 * With an amount of 0, a purchase that went by the order would leave the credit at 23.20 and not
 * at 13.20.
 */
const order = (changes: Partial<DataPurchase>): DataPurchase => ({
  amount: 0,
  currency: 'MYR',
  description: '',
  dataPack: 'ADDP3',
  msisdn: prepaid,
  ...changes,
});

test('airtime pays the price of the list, whatever the order says, and only for lines that one looks after', async () => {
  const { call, line, credit } = signIn();
  expect(await dataPlanService.dataPrepaidPurchase(call, order({}))).toMatchObject({
    message: 8011,
  });
  expect(credit(prepaid)).toBeCloseTo(13.2);
  expect(line(prepaid).SeasonPass?.data).toBe('15.5 GB');

  await dataPlanService.dataPrepaidPurchase(call, order({ msisdn: favourite }));
  expect(credit(favourite)).toBeCloseTo(2.5);
  // The refusal is thrown before there is a promise to reject, so the call is wrapped in a
  // function.
  expect(() => dataPlanService.dataPrepaidPurchase(call, order({ msisdn: stranger }))).toThrow();
  expect(credit(stranger)).toBeCloseTo(6.6);
});

test('a subscription takes its data from the season pass while that holds more, then airtime pays', async () => {
  const { call, line, credit } = signIn();
  const subscribe = () => dataPlanService.dataPrepaidPurchase(call, order({ dataPack: 'WKX5' }));
  const steps = [];
  // The pack holds 5 GB and costs RM 8. The pass has 12.5 and then 7.5 GB, both more than 5, but
  // 2.5 GB is not, so the third round takes the credit from 23.20 to 15.20.
  for (let times = 0; times < 3; times++) {
    await subscribe();
    steps.push([line(prepaid).SeasonPass?.data, Math.round(credit(prepaid) * 100) / 100]);
  }
  expect(steps).toEqual([
    ['7.5 GB', 23.2],
    ['2.5 GB', 23.2],
    ['2.5 GB', 15.2],
  ]);
});

test('nobody sees what others have bought for a number', async () => {
  const { enter, call } = signIn();
  await dataPlanService.dataPrepaidPurchase(call, order({ msisdn: favourite }));
  const seen = (by: Call) => dataPlanService.dataPurchaseHistoryList(by, { msisdn: favourite });
  expect(await seen(call)).toMatchObject({ data: [{ prodCode: 'ADDP3', amount: 10 }] });
  expect(await seen(enter(favourite))).toEqual({ status: 0, message: 'No Record Found' });
});
