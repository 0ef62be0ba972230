import type { ActivationRecord } from '#/store/activation';
import { subscriberProblems, questionsFor, type SubscriberForm } from './subscriberForm';

const filled: SubscriberForm = {
  emailAddress: 'aisyah.r@example.com',
  motherMaidenName: 'Siti-Aminah A/P Lim',
  universityCompanyName: 'Tarvo',
  universityCompanyAddress: '1, Jalan SS 2/24',
  homeAddress: '2, Jalan SS 2/24',
};
const nothing = Object.fromEntries(Object.keys(filled).map((name) => [name, ' ']));
const passport = { documentType: 'passport' } as const;

test.each<[string, ActivationRecord, Partial<SubscriberForm>, string[]]>([
  [
    'with an identity card, two answers are needed',
    {},
    nothing,
    ['emailAddress', 'motherMaidenName'],
  ],
  [
    'a tourist also needs an address',
    { ...passport, selectedVisaType: 'tourist' },
    nothing,
    ['emailAddress', 'motherMaidenName', 'homeAddress'],
  ],
  [
    'an employee also needs a company',
    { ...passport, selectedVisaType: 'employee' },
    nothing,
    Object.keys(filled),
  ],
  ['common signs are allowed', { ...passport, selectedVisaType: 'student' }, {}, []],
  ['an apostrophe is not allowed', {}, { motherMaidenName: "D'Souza" }, ['motherMaidenName']],
  [
    'an e-mail address with two dots in a row is invalid',
    {},
    { emailAddress: 'a..b@c.my' },
    ['emailAddress'],
  ],
  [
    'an e-mail address with an accent is invalid',
    {},
    { emailAddress: 'josé@example.com' },
    ['emailAddress'],
  ],
  ['an e-mail address may end in an IP address', {}, { emailAddress: 'a@[10.0.0.1]' }, []],
])('%s', (_, record, changes, wrong) => {
  const form = { ...filled, ...changes };
  expect(Object.keys(subscriberProblems(form, questionsFor(record), String))).toEqual(wrong);
});
