import { useRef, useState } from 'react';

import { useOnChange } from './useOnChange';
import { useOnFocus } from './useOnFocus';

/**
 * Content that a screen can do without: a banner, a row of tiles. It is asked for once and kept. It
 * is undefined while it is on its way, and null when none came; then it is asked for again once the
 * screen comes to the front or `again` changes.
 */
export function useContent<Content>(load: () => Promise<Content | undefined>, again?: unknown) {
  const [content, setContent] = useState<Content | null>();
  const asking = useRef(false);

  const fill = async () => {
    if (content || asking.current) return;
    asking.current = true;
    const answer = await load().catch(() => undefined);
    asking.current = false;
    setContent(answer ?? null);
  };
  useOnFocus(() => void fill());
  useOnChange(again, () => void fill());

  return content;
}
