import { useRef, useState } from 'react';

import { useOnChange } from './useOnChange';
import { useOnFocus } from './useOnFocus';

/**
 * Loads content that a screen can do without: a banner, a row of tiles. Returns undefined while it loads,
 * and null when none came. Content is loaded once and kept. When none came, it is requested again as soon
 * as the screen comes to the front or `again` changes.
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
