import { fit, shareLimits, stepOf } from './amounts';

const limits = (data: string, SMS = '0', minutes = '0') =>
  shareLimits({ msisdn: '60123', userType: 'PREPAID', SeasonPass: { data, SMS, minutes } });

test.each([
  ['12.5 GB', 10, 0.1, 10],
  ['3 GB', 3, 0.1, 3],
  ['7.5GB', 7.5, 0.1, 7.5],
  ['2.55 GB', 2.55, 0.01, 2.55],
  // A step past the limit ends at the limit.
  ['2.555 GB', 2.555, 0.01, 2.555],
  ['', 0, 0.1, 0],
])('of %p at most %p GB can be shared, in steps of %p', (data, most, step, afterPlus) => {
  const limit = limits(data).data;
  expect([limit.most, stepOf(limit)]).toEqual([most, step]);
  expect(fit(most - step / 2 + step, limit)).toBe(afterPlus);
  expect(fit(-step, limit)).toBe(0);
});

test('messages and minutes are whole numbers, limited only by what is left', () => {
  const { sms, voice } = limits('1 GB', '40', '1,180 Mins');
  expect([fit(40.4, sms), stepOf(sms), fit(2000, voice)]).toEqual([40, 1, 1180]);
});
