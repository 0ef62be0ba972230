import { useEffect, useRef, useState } from 'react';

interface Page<Row> {
  rows: Row[];
  /** More pages follow. */
  more: boolean;
}

/**
 * The rows of a list that comes in pages. One load runs at a time; another `choice` (a filter, a
 * tab) starts again from the first page, and answers to the earlier choice are dropped.
 */
export function usePagedList<Row>(
  load: (page: number) => Promise<Page<Row>>,
  choice: unknown = '',
) {
  const [list, setList] = useState({ choice, rows: [] as Row[], loaded: false, failed: false });
  const [busy, setBusy] = useState(false);
  const run = useRef({ turn: 0, page: 0, more: true, busy: false });

  const fetchNext = async () => {
    const { turn, page, more, busy: loading } = run.current;
    if (loading || !more) return;
    run.current.busy = true;
    setBusy(true);

    const answer = await load(page + 1).catch(() => undefined);
    if (turn !== run.current.turn) return;
    run.current = { turn, page: page + (answer ? 1 : 0), more: answer?.more ?? true, busy: false };
    setBusy(false);
    setList((before) => ({
      choice,
      rows: answer
        ? [...(page > 0 && before.choice === choice ? before.rows : []), ...answer.rows]
        : before.choice === choice
          ? before.rows
          : [],
      loaded: true,
      failed: !answer,
    }));
  };

  /** Begins again at the first page; the rows stay until the answer replaces them. */
  const restart = () => {
    run.current = { turn: run.current.turn + 1, page: 0, more: true, busy: false };
    return fetchNext();
  };

  const begin = useRef(restart);
  useEffect(() => void (begin.current = restart));
  useEffect(() => void begin.current(), [choice]);

  const none = { rows: [] as Row[], loaded: false, failed: false };
  const shown = list.choice === choice ? list : none;
  return {
    rows: shown.rows,
    loaded: shown.loaded,
    failed: shown.failed,
    busy,
    loadMore: fetchNext,
    restart,
  };
}
