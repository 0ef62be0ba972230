import { dashboardApi } from '#/api/dashboardApi';
import { superAppApi } from '#/api/superAppApi';
import { loginSuccess, root } from './actions';
import { forgetAmounts, loadLines, refreshLines, refreshProfiles, reloadStaleLines } from './lines';
import { createAppStore } from './store';

jest.mock('#/api/superAppApi', () => ({
  superAppApi: { TARVOGetProfileInfoBulk: jest.fn(), getMsisdnByNRIC: jest.fn() },
}));
jest.mock('#/api/dashboardApi', () => ({ dashboardApi: { TARVOGetProfileInfoBulk: jest.fn() } }));

const readOne = jest.mocked(superAppApi.TARVOGetProfileInfoBulk);
const readAll = jest.mocked(dashboardApi.TARVOGetProfileInfoBulk);
const lookUp = jest.mocked(superAppApi.getMsisdnByNRIC);

const owing = (msisdn: string, amountDue: number) => ({
  status: true,
  data: { msisdn, userType: 'POSTPAID' as const, isFamily: false, SubscriberInfo: { amountDue } },
});
const { dispatch, getState } = createAppStore();
const dues = () =>
  getState().root.lineNumberProfile.map(({ data }) => data?.SubscriberInfo?.amountDue);

beforeEach(() => {
  dispatch(loginSuccess({ token: 'T', user: { userId: '1', msisdn: '601' } }));
  dispatch(root.updateLineNumbers(['601']));
  dispatch(root.updateLineNumbersProfile([]));
});

test('an answer from before a payment does not bring the bill back', async () => {
  let answerLate = (_: object) => {};
  readOne.mockReturnValue(new Promise((resolve) => (answerLate = resolve)));
  const early = refreshProfiles(['601']);

  readAll.mockResolvedValue({ code: 24231, status: 1, data: [owing('601', 0)] });
  await refreshLines();
  answerLate({ data: owing('601', 128.5) });
  await early;
  expect(dues()).toEqual([0]);
});

test('balances that could not be read after a payment are read by the next page that shows them', async () => {
  dispatch(root.updateLineNumbersProfile([owing('601', 128.5)]));
  readAll.mockRejectedValue(new Error('Network Error'));
  await refreshLines();

  lookUp.mockRejectedValueOnce(new Error('Network Error'));
  await reloadStaleLines();
  lookUp.mockResolvedValue({ message: 8019, data: { status: 1, data: [{ msisdn: '601' }] } });
  readOne.mockResolvedValue({ data: owing('601', 0) });
  await reloadStaleLines();
  expect(dues()).toEqual([0]);
});

test('a late answer does not bring back a line that was removed', async () => {
  readOne.mockResolvedValue({ data: owing('602', 20) });
  await refreshProfiles(['602']);
  expect(dues()).toEqual([]);
});

test('a refused look-up takes no line away', async () => {
  dispatch(root.updateLineNumbers(['601', '602']));
  lookUp.mockResolvedValue({ message: 8020 });
  await loadLines();
  expect(getState().root.lineNumbers).toEqual(['601', '602']);
});

test.each([
  ['refuses to list them', { message: 8020 }],
  ['lists none', { message: 8019, data: { status: 1, data: [] } }],
])('a bill that was just paid is read again, though the service %s', async (_, answer) => {
  dispatch(root.updateLineNumbersProfile([owing('601', 128.5)]));
  forgetAmounts(['601']);
  lookUp.mockResolvedValue(answer);
  readOne.mockResolvedValue({ data: owing('601', 0) });
  await loadLines();
  expect(dues()).toEqual([0]);
});
