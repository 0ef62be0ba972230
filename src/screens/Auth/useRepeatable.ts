import { useRef } from 'react';

import type { ApiAnswer } from '#/api/client';

/**
 * Sends a request, and tells whether the very same one was sent before and its answer was lost: then it
 * may have been carried out, and what looks like a refusal now says just that.
 */
export function useRepeatable() {
  const unanswered = useRef<string>(undefined);
  return async <Answer extends ApiAnswer>(what: string, send: () => Promise<Answer>) => {
    const again = unanswered.current === what;
    unanswered.current = what;
    const answer = await send();
    if (!again && answer.message !== undefined) unanswered.current = undefined;
    return { answer, again };
  };
}
