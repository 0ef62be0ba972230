import { useState } from 'react';

import { useAppSelector } from '#/hooks/useAppStore';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnFocus } from '#/hooks/useOnFocus';
import { readPoints } from '#/hooks/usePoints';
import { useTask } from '#/hooks/useTask';
import { loadLines, refreshMainLine, reloadStaleLines } from '#/store/lines';

/** Reads the user's lines and points, and updates them when the home screen comes to the front. */
export function useBalances() {
  const token = useAppSelector((state) => state.auth.token?.accessToken);
  /** Other pages read the lines, too, and so does the app when the user has got a first one. */
  const pulling = useAppSelector((state) => state.root.loadingProfiles);
  const [points, setPoints] = useState<number>();
  const [isMainRead, setMainRead] = useState(false);
  /** Whether the first request for the lines has ended, with or without an answer. */
  const [asked, setAsked] = useState(false);
  const [readLines, loading] = useTask(() => loadLines().finally(() => setAsked(true)), {
    reads: true,
    onFailure: 'quiet',
  });
  const [readBalances] = useTask(
    async () => {
      if (await refreshMainLine()) setMainRead(true);
      const now = await readPoints();
      if (now !== undefined) setPoints(now);
    },
    { reads: true, onFailure: 'quiet' },
  );

  const readAll = async () => {
    if (token) await Promise.all([readLines(), readBalances()]);
  };
  useOnChange(token, () => void readAll());

  useOnFocus(() => {
    if (token) void readBalances();
    void reloadStaleLines();
  });

  return { points, isMainRead, loading: loading || pulling || !asked, readAll };
}
