import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { failureText } from '#/utils/answers';
import { askAgain } from './askAgain';
import { useOnChange } from './useOnChange';
import { useOnFocus } from './useOnFocus';

interface Page<Row> {
  rows: Row[];
  /** More pages follow. */
  more: boolean;
  /** Why some rows of the page are missing. */
  failure?: unknown;
}

/** `size` is how many rows a page must have at least, for a list that stays in its place when the user comes back. */
export type ReadPage<Row> = (page: number, size?: number) => Promise<Page<Row> | undefined>;

/** Searches the first pages of a list for a row. */
export async function findRow<Row>(read: ReadPage<Row>, isMeant: (row: Row) => boolean) {
  for (let page = 1; page <= 10; page++) {
    const answer = await read(page);
    const found = answer?.rows.find(isMeant);
    if (found || !answer?.more) return found;
  }
  return undefined;
}

/**
 * The rows of a list that is loaded page by page. Only one request runs at a time. Another `choice` (a
 * filter, a tab) starts again at the first page, and late answers to the earlier choice are dropped.
 * After a failure nothing more is loaded until `retry` or `restart` is called. When `load` returns
 * undefined, the rows stay as they are.
 */
export function usePagedList<Row>(load: ReadPage<Row>, choice: unknown = '') {
  const none = { rows: [] as Row[], loaded: false, more: true, failure: undefined as unknown };
  const [list, setList] = useState({ choice, ...none });
  const [busy, setBusy] = useState(false);
  // `more` is false at first, because a list may call `loadMore` before its first page is requested.
  const run = useRef({ turn: 0, page: 0, size: 0, more: false, busy: false, rows: '' });
  // A request that began before the choice changed may call its `restart` after that.
  const latest = useRef({ load, choice });
  useLayoutEffect(() => void (latest.current = { load, choice }));

  const fetchNext = async () => {
    const { load, choice } = latest.current;
    const { turn, page, size, more, busy: loading, rows: before } = run.current;
    if (loading || !more) return;
    run.current.busy = true;
    setBusy(true);

    let answer: Page<Row> | undefined;
    let failure: unknown;
    try {
      answer = await load(page + 1, size);
      failure = answer?.failure;
    } catch (thrown) {
      failure = thrown ?? new Error();
    }
    if (turn !== run.current.turn) return;
    const rows = JSON.stringify(answer?.rows);
    const isRepeated = rows === before;
    // Whatever the service says, nothing follows an empty page, or one that is the same as the page before.
    const isLast = answer && (!answer.more || !answer.rows.length || isRepeated);
    run.current = {
      turn,
      size,
      page: page + (answer && !failure ? 1 : 0),
      more: !!answer && !isLast,
      busy: false,
      // A page with missing rows is read again, and must not count as repeated then.
      rows: failure ? before : rows,
    };
    setBusy(false);
    setList((before) => {
      const kept = before.choice === choice && (page > 0 || !answer) ? before.rows : [];
      return {
        choice,
        rows: answer && !isRepeated ? [...kept, ...answer.rows] : kept,
        loaded: true,
        more: !isLast,
        failure,
      };
    });
  };

  /** Loads the first page again, with `size` rows or more. The old rows stay until the answer replaces them. */
  const restart = (size = 0) => {
    const turn = run.current.turn + 1;
    run.current = { turn, page: 0, size, more: true, busy: false, rows: '' };
    return fetchNext();
  };

  /** Requests the failed page again. */
  const retry = () => {
    run.current.more = true;
    return fetchNext();
  };

  useOnChange(choice, () => void restart());

  const shown = list.choice === choice ? list : none;
  return {
    rows: shown.rows,
    loaded: shown.loaded,
    /** No more pages follow. */
    ended: shown.loaded && !shown.more,
    failed: shown.failure !== undefined,
    failure: shown.failure,
    busy,
    loadMore: fetchNext,
    retry,
    restart,
  };
}

type List = Pick<ReturnType<typeof usePagedList>, 'failure' | 'retry'>;

interface Told {
  answer: ReturnType<typeof askAgain>;
  close: AbortController;
  /** How many parts of the screen are missing. */
  parts: number;
}

/** The dialogs that are open, by the key of their screen. */
const open = new Map<string | undefined, Told>();

/**
 * When several parts of a screen fail, one dialog tells it, and its "Retry" loads all of them again. Returns its answer,
 * and what to call when the part is no longer missing.
 */
function askOnce(failure: unknown, from?: string, exit?: string) {
  const close = new AbortController();
  const told = open.get(from) ?? {
    answer: askAgain(failure, { exit, from, signal: close.signal }),
    close,
    parts: 0,
  };
  const forget = () => open.get(from) === told && open.delete(from);
  told.parts++;
  open.set(from, told);
  const end = () => {
    if (--told.parts) return;
    forget();
    told.close.abort();
  };
  return { answer: told.answer.finally(forget), end };
}

/**
 * Also shows a list's failure in a dialog, as long as the list has failed. "Retry" loads again, "Back" (or `exit`) calls
 * `leave`.
 */
export function useListDialog({ failure, retry }: List, leave?: () => void, exit?: string) {
  const from = use(NavigationRouteContext)?.key;
  const follow = useEffectEvent((again?: boolean) => {
    if (again) void retry();
    else if (again === false) leave?.();
  });
  const explain = useEffectEvent(() => askOnce(failure, from, exit));
  useEffect(() => {
    if (failure === undefined) return;
    const { answer, end } = explain();
    void answer.then((again) => follow(again));
    return end;
  }, [failure]);
}

/**
 * Loads a list again each time its screen comes back to the front. With `inPlace`, it loads as many rows as it shows,
 * so that it stays where the user has scrolled to.
 */
export const useFreshList = (
  { rows, loaded, restart }: Pick<ReturnType<typeof usePagedList>, 'rows' | 'loaded' | 'restart'>,
  { inPlace = false } = {},
) =>
  useOnFocus(() => {
    if (loaded) void restart(inPlace ? rows.length : 0);
  });

export const listFailure = ({ failure }: Pick<List, 'failure'>) =>
  failure === undefined ? undefined : failureText(failure);
