import type { SubscriberLine } from '#/api/dashboardApi';
import { methodsOf, type PlanChoice, planOffer, plansFor } from './choices';

const plans = [
  { PlanInfo: 'K150', Price: '150' },
  { PlanInfo: 'K100', Price: 100 },
  { PlanInfo: 'K39_PLUS20', Price: '59' },
  { PlanInfo: 'K80E', Price: '80.50' },
  { PlanInfo: 'K9', Price: '9' },
];
const line = (changes: Partial<SubscriberLine>): SubscriberLine => ({
  msisdn: '60123456789',
  userType: 'POSTPAID',
  ...changes,
});
const names = (choices: PlanChoice[]) =>
  choices.map((choice) => planOffer(choice, String).title).join(' ');

test.each<[string, Partial<SubscriberLine>, string]>([
  ['is in the list', { planInfo: 'K39_PLUS20' }, 'K80E K100 K150 ORVIA'],
  ['has an older name', { planInfo: 'K59' }, 'K80E K100 K150 ORVIA'],
  ['has an "E" that is part of the code', { planInfo: 'K80E' }, 'K100 K150 ORVIA'],
  [
    'has an "E" that stands for its eSIM',
    { planInfo: 'EK100', SubscriberInfo: { esim: 'Yes' } },
    'K150 ORVIA',
  ],
  ['is in no list', { planInfo: 'OLD' }, 'K9 K39_PLUS20 K80E K100 K150 ORVIA'],
  ['is prepaid', { userType: 'PREPAID' }, 'K9 K39_PLUS20 K80E K100 K150'],
])('the plans offered to a line whose own plan %s', (_, changes, expected) => {
  expect(names(plansFor(line(changes), plans))).toBe(expected);
});

test.each<[string, Partial<SubscriberLine>, string]>([
  ['a principal line', { profile: { principalLine: true } }, 'Credit Airtime Online'],
  ['a prepaid line that is not principal', { userType: 'PREPAID' }, 'Credit Online Airtime'],
  ['a supplementary line', { profile: { principalLine: false } }, 'Credit Online'],
])('%s pays by %s', (_, changes, expected) => {
  const offers = methodsOf(line(changes));
  expect(offers.map(({ label }) => label.split(' ')[0]).join(' ')).toBe(expected);
});
