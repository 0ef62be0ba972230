/** @jest-environment node */

import { translate } from '#/i18n/i18n';
import { type PrizeDeliveryForm, formOf, prizeReference, problemsOf } from './prize';

/**
 * A form without problems, which the cases below spoil one field at a time. The number has 11
 * digits, the shortest length accepted, and the email is empty because it is optional.
 */
const good: PrizeDeliveryForm = {
  subscriberName: 'Aisyah',
  msisdn: '60123456789',
  deliveryAddress1: '12 Jalan SS 2/24',
  deliveryAddress2: 'Taman 3',
  postCode: '47300',
  stateValue: 'Selangor',
  emailAddress: '',
  checkedAgree: true,
};

// Comparing arrays also checks the order in which problemsOf adds its entries. The empty email
// adds none.
test('an empty form names all missing fields, in the order of the form', () => {
  expect(Object.values(problemsOf(formOf(null), translate))).toEqual(
    [
      'Name',
      'Contact Number',
      'Address Line 1',
      'Address Line 2',
      'Post Code',
      'State',
      'Check Terms & Conditions',
    ].map((field) => `${field} is required.`),
  );
});

// The first row proves that the base form passes, so a problem in a later row comes from its
// change. Ten digits are one too few.
test.each<[Partial<PrizeDeliveryForm>, string[]]>([
  [{}, []],
  [{ emailAddress: 'a.b@[10.0.0.1]' }, []],
  [{ emailAddress: 'aisyah@home' }, ['Email Address is invalid.']],
  [{ msisdn: '6012345678' }, ['Contact Number is invalid']],
  [{ subscriberName: 'Aisyah 😀' }, ['Name is invalid']],
  [{ deliveryAddress1: 'Lot 1\\' }, ['Address Line 1 is invalid']],
  [{ deliveryAddress2: 'Block 3\u20e3' }, ['Address Line 2 is invalid']],
])('the problems of a form with %j', (changes, problems) => {
  expect(Object.values(problemsOf({ ...good, ...changes }, translate))).toEqual(problems);
});

// The first reference encodes "123:45:6:RM10"; idvoucher is not part of it. The second must
// survive decoding as UTF-8.
test('the reference of a prize is plain Base64, whatever letters its name has', () => {
  const prize = { idvoucher: '1', serial: '123', idmerchant: '45', voucherValue: 'RM10' };
  expect(prizeReference(prize, '6')).toBe('MTIzOjQ1OjY6Uk0xMA==');
  const reference = prizeReference({ ...prize, voucherValue: '奖品 ???' }, '6');
  expect(Buffer.from(reference, 'base64').toString()).toBe('123:45:6:奖品 ???');
});
