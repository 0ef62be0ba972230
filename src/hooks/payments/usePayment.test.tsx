import { act } from 'react';

import { forgetAmounts } from '#/store/lineTable';
import { Refusal } from '#/utils/answers';
import { dialogs } from '#/utils/dialog';
import { NotPaid } from '#/utils/paymentOutcome';
import { tryHook } from '../tryHook';
import { usePayment } from './usePayment';
import { directly, unclear, type Way } from './ways';

jest.mock('#/store/lineTable', () => ({ forgetAmounts: jest.fn() }));
jest.mock('#/store/lines', () => ({
  markLinesStale: jest.fn(),
  refreshLines: jest.fn(),
  readUncertainLines: jest.fn(),
}));

const clear = jest.fn();
const reload = jest.fn();
const openPage = () => tryHook(() => usePayment({ clear, reload, onFailure: 'retry' }));
let page: ReturnType<typeof openPage>;

beforeEach(() => {
  jest.clearAllMocks();
  page = openPage();
});

const bought = directly(async () => ({ message: 8011 }), { isPaid: () => true });
const pay = (by: Way<object>) =>
  act(async () => void page.now.pay({ by, lines: ['601'], success: 'Bought.' }));
const told = () => dialogs.get()?.question;
const close = (button = 0) => act(async () => dialogs.get()!.answer(button));

test('after a yes the amounts are unknown, and the choice is cleared once the user has read it', async () => {
  await pay(bought);
  expect(told()).toMatchObject({ kind: 'success', text: 'Bought.' });
  expect(forgetAmounts).toHaveBeenCalledWith(['601'], undefined);
  expect(clear).not.toHaveBeenCalled();
  await close();
  expect(clear.mock.calls).toEqual([[true]]);
});

test('after an unknown result, no button sends it again', async () => {
  await pay(() => Promise.reject(unclear()));
  expect(told()).toMatchObject({ title: 'Payment not confirmed', buttons: ['Back'] });
  expect(clear.mock.calls).toEqual([[false]]);
  expect(forgetAmounts).toHaveBeenCalled();
  await close();
  expect(reload).toHaveBeenCalled();
});

test.each([
  ['a payment page has refused', () => new NotPaid('refused'), 'Payment Failed', ['Back']],
  ['a service has refused', () => new Refusal('Too little.'), 'Error', ['Retry', 'Back']],
])('when %s, nothing is cleared, and the page is read again', async (_, no, title, buttons) => {
  await pay(() => Promise.reject(no()));
  expect(told()).toMatchObject({ title, buttons });
  await close(buttons.length - 1);
  expect(reload).toHaveBeenCalledTimes(1);
  expect(clear).not.toHaveBeenCalled();
  expect(forgetAmounts).not.toHaveBeenCalled();
});

test('a second press pays nothing while the first payment runs', async () => {
  const second = jest.fn();
  await pay(() => new Promise(() => {}));
  await pay(second);
  expect(second).not.toHaveBeenCalled();
});
