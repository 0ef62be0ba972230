import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { watchReachability } from '#/platform/network';
import { useOnChange } from './useOnChange';
import { useOnFocus } from './useOnFocus';
import { listFailure, useListDialog } from './usePagedList';

interface Options {
  /**
   * A new value requests the content again if none has come, and with `fresh` in any case. It is no choice: for another
   * line or category, give the component a `key`.
   */
  again?: unknown;
  /** Also requests it each time the screen comes to the front. */
  fresh?: boolean;
  /** Shows a failure in a dialog, with "Retry". */
  told?: boolean;
}

/**
 * Loads content that a screen can do without: a banner, a row of tiles. Returns undefined while it loads,
 * and null when none came. Content is loaded once and kept. When none came, it is requested again as soon
 * as the screen comes to the front, the network is back or `again` changes.
 */
export const useContent = <Content>(load: () => Promise<Content | undefined>, again?: unknown) =>
  useFreshContent(load, { again }).content;

/**
 * The same for a screen that keeps its content up to date, or that tells why it is missing. The old content
 * stays until an answer comes.
 */
export function useFreshContent<Content>(
  load: () => Promise<Content | undefined>,
  { again, fresh, told }: Options = {},
) {
  const [content, setContent] = useState<Content | null>();
  const [failure, setFailure] = useState<unknown>();
  const asking = useRef(false);

  const reload = async () => {
    if (asking.current) return;
    asking.current = true;
    const [answer, reason] = await load().then(
      (loaded) => [loaded] as const,
      (thrown) => [undefined, thrown ?? new Error()] as const,
    );
    asking.current = false;
    setFailure(reason);
    setContent((before) => answer ?? before ?? null);
  };
  useListDialog({ failure: told ? failure : undefined, retry: reload });
  const fill = () => void ((content && !fresh) || reload());
  useOnFocus(fill);
  useOnChange(again, fill);
  const catchUp = useEffectEvent((online: boolean | null) => {
    if (online && content === null) fill();
  });
  useEffect(() => watchReachability((online) => catchUp(online)), []);

  return { content, failure: listFailure({ failure }), reload };
}
