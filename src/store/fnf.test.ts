import { selfcareApi } from '#/api/selfcareApi';
import { addFnFRequest, removeFnFRequest, unsetError, unsetSuccess } from './actions';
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
const done = { code: 24290, status: 1, data: { status: 1 } };

test.each([
  ['made', addFnFRequest, done, ['602'], 'success'],
  ['refused', addFnFRequest, { status: 0, message: 'Full' }, [], 'error'],
  ['made, but its answer was lost', addFnFRequest, lost, ['602'], 'success'],
  ['lost on its way', addFnFRequest, lost, [], 'error'],
  ['a removal whose answer was lost', removeFnFRequest, lost, [], 'success'],
  ['a removal that was lost', removeFnFRequest, lost, ['602'], 'error'],
])('tells how a change went: %s', async (_, request, answer, listed, told) => {
  getFnFList.mockResolvedValue({ status: 1, data: listed.map((number) => ({ number })) });
  for (const send of [addFnFList, removeFnFList]) {
    if (answer instanceof Error) send.mockRejectedValue(answer);
    else send.mockResolvedValue(answer);
  }
  dispatch(request(change));
  await new Promise((resolve) => setTimeout(resolve));

  const { success, error } = getState().alert;
  expect({ success: success.status, error: error.status }).toEqual({
    success: told === 'success',
    error: told === 'error',
  });
  if (told === 'success') expect(getState().fnf.data).toEqual(listed.map((number) => ({ number })));
  dispatch(unsetSuccess());
  dispatch(unsetError());
});
