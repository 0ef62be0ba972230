import { useState } from 'react';

import { zunoPointApi } from '#/api/zunoPointApi';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { loadLines, refreshMainLine, reloadStaleLines } from '#/store/lines';

/** Keeps the lines in the store, and the points, as fresh as a glance at the home asks for. */
export function useBalances() {
  const token = useAppSelector((state) => state.auth.token?.accessToken);
  const [points, setPoints] = useState<number>();
  /** Whether the lines have been asked for and an answer, or none, has come. */
  const [asked, setAsked] = useState(false);
  const [readLines, loading] = useTask(() => loadLines().finally(() => setAsked(true)), {
    onFailure: 'quiet',
  });
  const [readBalances] = useTask(
    async () => {
      await refreshMainLine();
      const { pointAmount } = await zunoPointApi.getMemberPointsBalance();
      setPoints(pointAmount || 0);
    },
    { onFailure: 'quiet' },
  );

  const readAll = async () => {
    if (token) await Promise.all([readLines(), readBalances()]);
  };
  useOnChange(token, () => void readAll());

  useOnFocus(() => {
    if (token) void readBalances();
    void reloadStaleLines();
  });

  return { points, loading: loading || !asked, readAll };
}
