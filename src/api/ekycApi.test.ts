/*
 * Checks that `readAnswer` lifts a nested status and record to the top, and throws when nothing is
 * left.
 */
import { readAnswer } from './ekycApi';

const sim = { idorder: '8960', status: 'NEW' };
const refusal = { status: 0, message: 'Not yours' };

// The inner message wins over an outer "success"; `toEqual` ignores the undefined `data` of a
// refusal.
test.each<[object, object]>([
  [
    { status: 1, data: sim },
    { status: 1, data: sim },
  ],
  [{ data: { status: 1, data: sim } }, { status: 1, data: sim }],
  [{ message: 'Not yours', data: { status: 0 } }, refusal],
  [{ message: 'success', data: { ...refusal, data: null } }, refusal],
  [{ message: 'Not yours' }, { message: 'Not yours' }],
])('%j has its status and its record at the top', (sent, expected) => {
  expect(readAnswer(sent)).toEqual(expected);
});

test.each([null, {}, ''])('%j is no answer', (sent) => {
  expect(() => readAnswer(sent)).toThrow();
});
