import { useState } from 'react';

import { zunoPointApi } from '#/api/zunoPointApi';
import { useAppSelector } from '#/hooks/store';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { loadLines, refreshMainLine } from '#/store/lines';
import { storage } from '#/store/storage';

/** Keeps the lines in the store, and the points, as fresh as a glance at the home asks for. */
export function useBalances() {
  const token = useAppSelector((state) => state.auth.token?.accessToken);
  const [points, setPoints] = useState<number>();
  const [readLines, loading] = useTask(loadLines, { onFailure: 'quiet' });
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

  useOnFocus(async () => {
    if (token) void readBalances();
    // Another screen has changed what a line holds.
    if ((await storage.read('reloadLines')) === 'true') {
      await storage.remove('reloadLines');
      void readLines();
    }
  });

  return { points, loading, readAll };
}
