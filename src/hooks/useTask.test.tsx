import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

import { useTask } from './useTask';

test('two taps in one moment start the work once', () => {
  const work = jest.fn(() => new Promise<void>(() => {}));
  let tap = () => {};
  const Page = () => {
    const [run] = useTask(work);
    tap = () => void run();
    return null;
  };
  flushSync(() => createRoot(document.createElement('div')).render(<Page />));
  tap();
  tap();
  expect(work).toHaveBeenCalledTimes(1);
});
