import { act } from 'react';

import { tryHook } from './tryHook';
import { usePagedList } from './usePagedList';

test('work that began in one tab reads the tab that shows when it ends', async () => {
  const loaded = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  const page = tryHook(
    (tab: string) => usePagedList(async () => ({ rows: [tab], more: false }), tab),
    'Active',
  );
  await loaded();
  const { restart } = page.now;
  page.draw('Claimed');
  await loaded();
  await act(() => restart());
  expect(page.now.rows).toEqual(['Claimed']);
});

test.each([
  ['empty', () => []],
  ['the same', () => ['one']],
])('nothing follows a page that is %s, whatever the service says', async (_, rowsOf) => {
  const load = jest.fn(async () => ({ rows: rowsOf(), more: true }));
  const page = tryHook(() => usePagedList<string>(load));
  await act(() => page.now.restart());
  await act(() => page.now.loadMore());
  await act(() => page.now.loadMore());
  expect(page.now.ended).toBe(true);
  expect(load.mock.calls.length).toBeLessThan(3);
});
