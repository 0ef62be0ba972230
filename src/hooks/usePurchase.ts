import { untilTold } from './onePayment';
import { useTask } from './useTask';

/**
 * The same as `useTask`, for work that pays for something: the end of the session waits until the user has
 * read how it went.
 */
export const usePurchase: typeof useTask = (work, options) => {
  const [run, ...state] = useTask(work, options);
  return [async (...args) => void (await untilTold(run(...args))), ...state];
};
