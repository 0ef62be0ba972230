import { act } from 'react';

import { Refusal } from '#/utils/answers';
import { dialogs } from '#/utils/dialog';
import { tryHook } from './tryHook';
import { useTask } from './useTask';

test('two taps in one moment start the work once', () => {
  const work = jest.fn(() => new Promise<void>(() => {}));
  const page = tryHook(() => useTask(work));
  const [tap] = page.now;
  act(() => {
    void tap();
    void tap();
  });
  expect(work).toHaveBeenCalledTimes(1);
});

const byStatus = { response: { status: 409, data: { message: 'No.' } } };
test.each([
  ['ends with the page if it only reads', true, new Refusal('No.'), undefined],
  ['is told though the page has closed', false, new Refusal('No.'), 'No.'],
  ['by an HTTP status is told, too', false, byStatus, 'No.'],
])('the refusal of a task %s', async (_, reads, refusal, told) => {
  let refuse = (_: unknown) => {};
  const work = () => new Promise<void>((_, reject) => (refuse = reject));
  const page = tryHook(() => useTask(work, { reads }));
  act(() => void page.now[0]());
  page.close();
  await act(async () => refuse(refusal));
  expect(dialogs.get()?.question.text).toBe(told);
});
