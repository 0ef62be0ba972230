import { startTransition, useState } from 'react';

import { useOnOpen } from './useOnOpen';

/**
 * No for the first picture of a component, yes from then on: what a person can't see at first, since it
 * lies below or beside, is made while they look at the rest.
 */
export function useDrawn() {
  const [drawn, setDrawn] = useState(false);
  useOnOpen(() => startTransition(() => setDrawn(true)));
  return drawn;
}
