import { selfcareApi } from '#/api/selfcareApi';
import {
  addFnFRequest,
  getFnFRequest,
  removeFnFRequest,
  unsetError,
  unsetSuccess,
  unsetWarning,
} from './actions';
import { watchFamilyAndFriends } from './fnf';
import { createAppStore } from './store';

jest.mock('#/api/selfcareApi', () => ({
  selfcareApi: { getFnFList: jest.fn(), addFnFList: jest.fn(), removeFnFList: jest.fn() },
}));
const { getFnFList, addFnFList, removeFnFList } = jest.mocked(selfcareApi);
const { dispatch, getState } = createAppStore();
watchFamilyAndFriends();

const change = { msisdn: '601', fnfNo: '602' };
const lost = new Error('Network Error');
const settled = () => new Promise((resolve) => setTimeout(resolve));
const done = { code: 24290, status: 1, data: { status: 1 } };

test.each([
  ['made', addFnFRequest, done, 'success'],
  ['refused', addFnFRequest, { status: 0, message: 'Full' }, 'error'],
  ['with a lost answer', addFnFRequest, lost, 'warning'],
  ['a removal with a lost answer', removeFnFRequest, lost, 'warning'],
])('tells how a change went, and reads the list again: %s', async (_, request, answer, told) => {
  getFnFList.mockResolvedValue({ status: 1, data: [{ number: '602' }] });
  for (const send of [addFnFList, removeFnFList]) {
    if (answer instanceof Error) send.mockRejectedValue(answer);
    else send.mockResolvedValue(answer);
  }
  dispatch(request(change));
  await settled();

  const { alert, fnf } = getState();
  const open = (['success', 'error', 'warning'] as const).filter((kind) => alert[kind].status);
  expect(open).toEqual([told]);
  expect(fnf.data).toEqual([{ number: '602' }]);
  for (const close of [unsetSuccess, unsetError, unsetWarning]) dispatch(close());
});

test.each([
  ['a list', [{ number: '602' }], ['602']],
  ['one number', { number: '602' }, ['602']],
  ['a list in a record', { status: 1, data: [{ number: '602' }] }, ['602']],
  ['a record without a list', { status: 1 }, []],
])('reads %s', async (_, data, numbers) => {
  getFnFList.mockResolvedValue({ status: 1, data });
  dispatch(getFnFRequest({ msisdn: '601' }));
  await settled();
  expect(getState().fnf.data.map(({ number }) => number)).toEqual(numbers);
});
