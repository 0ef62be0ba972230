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
  ['an identity card asks for two things', {}, nothing, ['emailAddress', 'motherMaidenName']],
  [
    'a tourist also lives somewhere',
    { ...passport, selectedVisaType: 'tourist' },
    nothing,
    ['emailAddress', 'motherMaidenName', 'homeAddress'],
  ],
  [
    'an employee also works somewhere',
    { ...passport, selectedVisaType: 'employee' },
    nothing,
    Object.keys(filled),
  ],
  ['common signs pass', { ...passport, selectedVisaType: 'student' }, {}, []],
  ['an apostrophe does not', {}, { motherMaidenName: "D'Souza" }, ['motherMaidenName']],
  ['nor does an address with two dots', {}, { emailAddress: 'a..b@c.my' }, ['emailAddress']],
  ['nor one with an accent', {}, { emailAddress: 'josé@example.com' }, ['emailAddress']],
  ['an address may end in numbers', {}, { emailAddress: 'a@[10.0.0.1]' }, []],
])('%s', (_, record, changes, wrong) => {
  const form = { ...filled, ...changes };
  expect(Object.keys(subscriberProblems(form, questionsFor(record), (key) => key))).toEqual(wrong);
});
