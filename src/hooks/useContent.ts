import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { watchReachability } from '#/platform/network';
import { failureText } from '#/utils/answers';
import { useOnChange } from './useOnChange';
import { useOnFocus } from './useOnFocus';

interface Options {
  /** Each new value requests the content again. */
  again?: unknown;
  /** Also requests it each time the screen comes to the front. */
  fresh?: boolean;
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
  { again, fresh }: Options = {},
) {
  const [content, setContent] = useState<Content | null>();
  const [failure, setFailure] = useState<string>();
  const asking = useRef(false);

  const reload = async () => {
    if (asking.current) return;
    asking.current = true;
    const [answer, reason] = await load().then(
      (loaded) => [loaded] as const,
      (thrown) => [undefined, failureText(thrown)] as const,
    );
    asking.current = false;
    setFailure(reason);
    setContent((before) => answer ?? before ?? null);
  };
  const fill = () => void (content || reload());
  useOnFocus(() => (fresh ? void reload() : fill()));
  useOnChange(again, fill);
  const catchUp = useEffectEvent((online: boolean | null) => {
    if (online && content === null) fill();
  });
  useEffect(() => watchReachability((online) => catchUp(online)), []);

  return { content, failure, reload };
}
