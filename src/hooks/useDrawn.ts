import { startTransition, useState } from 'react';

import { useOnOpen } from './useOnOpen';

/**
 * Returns false on the first render, then true. A component uses it to draw first what the user sees, and a
 * moment later what is below or beside the screen.
 */
export function useDrawn() {
  const [drawn, setDrawn] = useState(false);
  useOnOpen(() => startTransition(() => setDrawn(true)));
  return drawn;
}
