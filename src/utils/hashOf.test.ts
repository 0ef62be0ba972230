/*
 * Checks the places in which the hash is found, and that a nested record wins over the answer's
 * own fields.
 */
import { hashOf } from './hashOf';

test.each([
  { hash: 'H' },
  { message: 7031, token: 'H' },
  { status: 1, data: { hash: 'H' } },
  { message: 7031, data: { token: 'H' } },
  { message: 7061, otp: { token: 'H' }, token: 'another' },
])('the hash of a code is found in %j', (answer) => {
  expect(hashOf(answer)).toBe('H');
});
