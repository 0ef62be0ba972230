import { act } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { tryHook } from '#/hooks/tryHook';
import { root } from '#/store/actions';
import { createAppStore } from '#/store/store';
import { type Method, methods } from '#/utils/paymentMethods';
import { useDraft } from './useDraft';

const store = createAppStore();
store.dispatch(root.updateSelectedMsisdn('601'));
const setKnown = (known: boolean) =>
  act(() => void store.dispatch(root.updateLineNumbers(known ? [] : null)));
beforeEach(() => setKnown(false));

const line = (msisdn: string): SubscriberLine => ({ msisdn, userType: 'PREPAID' });

/** A form that shows these lines. */
const form = (...numbers: string[]) =>
  tryHook((shown: string[]) => {
    const lines = shown.map(line);
    return useDraft<{ amount: number; method: Method }>({ lines, cards: lines });
  }, numbers);

test('from the first entry on, the form stays with its line and its e-wallet', () => {
  setKnown(true);
  const shown = form('602', '603');
  act(() => shown.now.enter({ amount: 30, method: methods.eWallet }));
  shown.draw(['601', '602', '603']);
  expect(shown.now).toMatchObject({ recipient: '602', entry: { amount: 30 } });
  expect(shown.now.payer?.number).toBe('602');

  // When the line is gone, nothing that was entered for it counts for another one.
  shown.draw(['601', '603']);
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

test('what was typed before the lines were read counts for the line that comes, and for no other', () => {
  const shown = form();
  act(() => shown.now.enter({ amount: 30, method: methods.card }));
  // Another line may be read before the selected one.
  shown.draw(['602']);
  expect(shown.now).toMatchObject({ forMe: true, recipient: '', entry: { amount: 30 } });
  shown.draw(['601', '602']);
  expect(shown.now).toMatchObject({ forMe: true, recipient: '601', entry: { amount: 30 } });
  // For whom the entry is, the user sees only now. So no press can pay before they have chosen how.
  expect(shown.now.entry.method).toBeUndefined();
  act(() => shown.now.show(line('602')));
  expect(shown.now.entry).toEqual({});
  act(() => shown.now.show(line('601')));
  expect(shown.now.entry.amount).toBe(30);
});

test('who has chosen "Me" before the lines were read, and has none, enters another number', () => {
  const shown = form();
  act(() => shown.now.type('603'));
  act(() => shown.now.turn(true));
  setKnown(true);
  expect(shown.now).toMatchObject({ forMe: false, recipient: '' });
});
