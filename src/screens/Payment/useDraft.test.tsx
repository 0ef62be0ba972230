import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';

import type { SubscriberLine } from '#/api/dashboardApi';
import { root } from '#/store/actions';
import { createAppStore } from '#/store/store';
import { type Method, methods } from '#/utils/paymentMethods';
import { useDraft } from './useDraft';

const store = createAppStore();
const line = (msisdn: string): SubscriberLine => ({ msisdn, userType: 'PREPAID' });

/** A form that shows these lines. `now` is what it has, and `show` draws it with other lines. */
function form(...numbers: string[]) {
  const page = createRoot(document.createElement('div'));
  const held = { now: undefined as never as ReturnType<typeof use> };
  const use = (lines: SubscriberLine[]) =>
    useDraft<{ amount: number; method: Method }>({ lines, cards: lines });
  const Form = ({ lines }: { lines: SubscriberLine[] }) => {
    held.now = use(lines);
    return null;
  };
  const draw = (...shown: string[]) =>
    act(() =>
      page.render(
        <Provider store={store}>
          <Form lines={shown.map(line)} />
        </Provider>,
      ),
    );
  draw(...numbers);
  return Object.assign(held, { draw });
}

beforeAll(() => {
  (globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;
  store.dispatch(root.updateSelectedMsisdn('601'));
});

test('from the first entry on, the form stays with its line and its e-wallet', () => {
  const shown = form('602', '603');
  act(() => shown.now.enter({ amount: 30, method: methods.eWallet }));
  shown.draw('601', '602', '603');
  expect(shown.now).toMatchObject({ recipient: '602', entry: { amount: 30 } });
  expect(shown.now.payer?.number).toBe('602');

  // When the line is gone, nothing that was entered for it counts for another one.
  shown.draw('601', '603');
  expect(shown.now).toMatchObject({ recipient: '601', entry: {} });
});

test('what was typed waits for a swipe that comes back', () => {
  const shown = form('601', '602');
  act(() => shown.now.enter({ amount: 50 }));
  act(() => shown.now.show(line('602')));
  expect(shown.now.entry).toEqual({});
  act(() => shown.now.show(line('601')));
  expect(shown.now.entry.amount).toBe(50);
});
