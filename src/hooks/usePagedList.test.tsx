import { act } from 'react';

import { tryHook } from './tryHook';
import { usePagedList } from './usePagedList';

/** Waits for the first page. The hook requests it by itself, some time after it has been drawn. */
async function untilLoaded(page: { now: { loaded: boolean } }) {
  while (!page.now.loaded) await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
}

test('work that began in one tab reads the tab that shows when it ends', async () => {
  const page = tryHook(
    (tab: string) => usePagedList(async () => ({ rows: [tab], more: false }), tab),
    'Active',
  );
  await untilLoaded(page);
  const { restart } = page.now;
  page.draw('Claimed');
  await untilLoaded(page);
  await act(() => restart());
  expect(page.now.rows).toEqual(['Claimed']);
});

test.each([
  ['empty', []],
  ['the same', ['one']],
])('nothing follows a page that is %s, whatever the service says', async (_, rows) => {
  const load = jest.fn(async () => ({ rows, more: true }));
  const page = tryHook(() => usePagedList<string>(load));
  await untilLoaded(page);
  await act(() => page.now.loadMore());
  await act(() => page.now.loadMore());
  expect(page.now.ended).toBe(true);
  expect(load.mock.calls.length).toBeLessThan(3);
  expect(page.now.rows).toEqual(rows);
});

test('a page that failed in part keeps its rows when it is read again', async () => {
  let failure: Error | undefined = new Error();
  const page = tryHook(() =>
    usePagedList<string>(async () => ({ rows: ['one'], more: false, failure })),
  );
  await untilLoaded(page);
  failure = undefined;
  await act(() => page.now.retry());
  expect(page.now).toMatchObject({ rows: ['one'], failed: false });
});
