import { useSyncExternalStore } from 'react';

import type { Observable } from '#/utils/observable';

/** Returns the value, and draws the component again after each change. */
export const useObserved = <Value>({ subscribe, get }: Observable<Value>) =>
  useSyncExternalStore(subscribe, get, get);
