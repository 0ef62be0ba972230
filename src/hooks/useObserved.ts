import { useSyncExternalStore } from 'react';

import type { Observable } from '#/utils/observable';

/** Returns the value, and draws the component again after each change. */
export const useObserved = <Value>({
  subscribe,
  get,
}: Pick<Observable<Value>, 'subscribe' | 'get'>) => useSyncExternalStore(subscribe, get, get);
