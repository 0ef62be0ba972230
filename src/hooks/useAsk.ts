import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';

import { ask, type Question } from '#/utils/dialog';

/**
 * Returns `ask` for a question that follows a request. It belongs to the screen that calls this hook, because a link may
 * have opened another one before the answer came.
 */
export function useAsk() {
  const from = use(NavigationRouteContext)?.key;
  return (question: Question) => ask({ from, ...question });
}
