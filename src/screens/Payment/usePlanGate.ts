import { useRef } from 'react';

import { useRouter } from '#/hooks/navigation';
import { useAsk } from '#/hooks/useAsk';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';

/**
 * Keeps users out of a segment that their plan doesn't allow (`closed`). When the segment first shows, a
 * dialog tells them so, then the home opens. Returns a function that does the same at a later step.
 */
export function usePlanGate(tx: TextKey, closed: boolean) {
  const translate = useText();
  const router = useRouter();
  const ask = useAsk();
  const told = useRef(false);

  const turnAway = async () => {
    const title = translate('Error');
    const pressed = await ask({ kind: 'error', title, text: translate(tx), buttons: ['Back'] });
    if (pressed === 0) router.open('Home');
  };
  useOnFocus(() => {
    if (closed && !told.current) void turnAway();
    told.current = true;
  });
  return turnAway;
}
