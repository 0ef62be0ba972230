import { act } from 'react';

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
