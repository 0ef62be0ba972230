import { act } from 'react';
import { createRoot } from 'react-dom/client';

import { usePagedList } from './usePagedList';

test('work that began in one tab reads the tab that shows when it ends', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  let list!: ReturnType<typeof usePagedList<string>>;
  const Page = ({ tab }: { tab: string }) => {
    list = usePagedList(async () => ({ rows: [tab], more: false }), tab);
    return null;
  };
  const root = createRoot(document.createElement('div'));
  const show = (tab: string) =>
    act(async () => {
      root.render(<Page tab={tab} />);
      await new Promise((drawn) => setTimeout(drawn, 50));
    });
  await show('Active');
  const { restart } = list;
  await show('Claimed');
  await act(() => restart());
  expect(list.rows).toEqual(['Claimed']);
});
