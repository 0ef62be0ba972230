/*
 * Checks that equal questions share one dialog and its answer, while a different one waits its
 * turn.
 */
import { ask, dialogs } from './dialog';

test('a question that waits already is answered once, for all who ask it', async () => {
  const buy = { title: 'Confirm', text: 'RM 10.00', buttons: ['Yes', 'No'] as [string, string] };
  // The copy is another object, so only the wording can match.
  const answers = Promise.all([ask(buy), ask({ ...buy })]);
  const other = ask({ ...buy, text: 'RM 20.00' });

  dialogs.get()!.answer(0);
  expect(await answers).toEqual([0, 0]);
  expect(dialogs.get()!.question.text).toBe('RM 20.00');

  dialogs.get()!.answer(1);
  expect(await other).toBe(1);
  expect(dialogs.get()).toBeUndefined();
});
