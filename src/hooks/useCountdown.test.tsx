import { act } from 'react';
import { createRoot } from 'react-dom/client';

import { useCountdown } from './useCountdown';

test('a waiting time goes on after a sleep, and starts again when the clock was set back', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  jest.useFakeTimers({ now: new Date('2027-01-02') });
  let left: number | undefined;
  const Page = () => {
    [left] = useCountdown(120);
    return null;
  };
  await act(async () => createRoot(document.createElement('div')).render(<Page />));
  const tickAt = (time: string) =>
    act(async () => {
      jest.setSystemTime(new Date(time));
      jest.advanceTimersByTime(1000);
    });

  await tickAt('2027-01-02T00:00:59Z');
  expect(left).toBe(60);
  await tickAt('2027-01-01');
  expect(left).toBe(120);
  await tickAt('2027-01-01T00:01:00Z');
  expect(left).toBe(60);
});
