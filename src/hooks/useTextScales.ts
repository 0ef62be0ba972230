import { useEffect, useState } from 'react';

import { observable } from '#/utils/observable';
import { useObserved } from './useObserved';

/** Whether texts follow the letter size of the phone. */
const followsSystem = observable(true);
let keepsSize = false;

/**
 * The dashboards of the lines fit only the standard letter size. Once one has opened, all texts keep that
 * size: its own from the first drawing on, and the others as soon as it has been drawn.
 */
export function useFixedTextSize() {
  useState(() => (keepsSize = true));
  useEffect(() => followsSystem.set(false), []);
}

/** Whether texts follow the letter size of the phone now. */
export const useTextScales = () => useObserved(followsSystem) && !keepsSize;
