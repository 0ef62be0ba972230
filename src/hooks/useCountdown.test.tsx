import { act } from 'react';

import { tryHook } from './tryHook';
import { useCountdown } from './useCountdown';

test('a waiting time goes on after a sleep, and starts again when the clock was set back', () => {
  jest.useFakeTimers({ now: new Date('2027-01-02') });
  const page = tryHook(() => useCountdown(120));
  const leftAt = (time: string) => {
    act(() => {
      jest.setSystemTime(new Date(time));
      jest.advanceTimersByTime(1000);
    });
    return page.now[0];
  };

  expect(leftAt('2027-01-02T00:00:59Z')).toBe(60);
  expect(leftAt('2027-01-01')).toBe(120);
  expect(leftAt('2027-01-01T00:01:00Z')).toBe(60);
});
