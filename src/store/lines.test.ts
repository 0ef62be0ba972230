import { dashboardApi, type SubscriberLine } from '#/api/dashboardApi';
import { superAppApi } from '#/api/superAppApi';
import { loginSuccess, root } from './actions';
import {
  loadLines,
  refreshDetails,
  refreshLines,
  refreshMainLine,
  reloadStaleLines,
} from './lines';
import { forgetAmounts } from './lineTable';
import { areLinesKnown, ownLine, selectedLine } from './selectors';
import { createAppStore } from './store';

jest.mock('#/api/superAppApi', () => ({
  superAppApi: {
    TARVOGetProfileInfoBulk: jest.fn(),
    getMsisdnByNRIC: jest.fn(),
    getSubscriberProfile: jest.fn(),
  },
}));

jest.mock('#/api/dashboardApi', () => ({ dashboardApi: { TARVOSubProfileQuery: jest.fn() } }));

const read = jest.mocked(superAppApi.TARVOGetProfileInfoBulk);
const readMain = jest.mocked(superAppApi.getSubscriberProfile);
const list = jest.mocked(superAppApi.getMsisdnByNRIC);

/** Services also send a no as 0. */
const no = 0 as unknown as boolean;
/** The bill of each line. A number that is missing is no line of the operator. */
let bills: Record<string, number>;
const owing = (msisdn: string, amountDue: number) => ({
  status: true,
  data: { msisdn, userType: 'POSTPAID' as const, isFamily: no, SubscriberInfo: { amountDue } },
});
const answerFor = (msisdn: string) =>
  msisdn in bills ? { message: 8030, data: owing(msisdn, bills[msisdn]!) } : { message: 8031 };
const listing = (...numbers: string[]) => ({
  message: 8019,
  data: { status: 1, data: numbers.map((msisdn) => ({ msisdn })) },
});

const { dispatch, getState } = createAppStore();
const dues = () =>
  getState().root.lineNumberProfile.map(({ data }) => data?.SubscriberInfo?.amountDue);
const person = { MSISDN: '601', id: '1', isTarvoUser: true };

beforeEach(async () => {
  jest.useFakeTimers();
  bills = { 601: 128.5, 602: 20 };
  read.mockImplementation(async ({ msisdn }) => answerFor(msisdn));
  list.mockResolvedValue(listing('602', '601'));
  dispatch(loginSuccess({ token: 'T', user: { userId: '1', msisdn: '601' } }));
  dispatch(root.addUserInfo([person]));
  dispatch(root.updateLineNumbers(null));
  await loadLines();
});
afterEach(() => jest.useRealTimers());

test('the main line comes first, and a number that is no line last', async () => {
  expect(dues()).toEqual([128.5, 20]);
  delete bills[601];
  await loadLines();
  expect(dues()).toEqual([20, undefined]);
  expect(areLinesKnown(getState())).toBe(true);
});

test.each([
  ['code', { message: 8031, data: { status: false, message: 'No line' } }],
  ['list', { code: 24232, status: 1, data: [{ status: false, msisdn: '602' }] }],
  ['entry alone', { status: false, msisdn: '602', message: 'No line' }],
])('a number that is no line is known as that, by its %s', async (_, answer) => {
  read.mockImplementation(async ({ msisdn }) =>
    msisdn === '602' ? (answer as never) : answerFor(msisdn),
  );
  await loadLines();
  expect(dues()).toEqual([128.5, undefined]);
  expect(areLinesKnown(getState())).toBe(true);
});

test('one number may come without a list, one may come twice, and an entry may be empty', async () => {
  const one = { msisdn: '602' };
  for (const data of [one, [one, {}, { msisdn: 601 }, one]]) {
    list.mockResolvedValue({ message: 8019, data: { status: 1, data: data as never } });
    dispatch(root.updateLineNumbers(null));
    await loadLines();
    expect(dues()).toEqual([128.5, 20]);
    expect(areLinesKnown(getState())).toBe(true);
  }
});

test('nothing is bought for another line while the main one has not been read', async () => {
  dispatch(root.addUserInfo([{ ...person, MSISDN: '603' }]));
  list.mockResolvedValue(listing('603', '602'));
  read.mockImplementation(async ({ msisdn }) => {
    if (msisdn === '603') throw new Error('Network Error');
    return answerFor(msisdn);
  });
  // This record knows the line, but not what it has left.
  readMain.mockResolvedValue({
    message: 8030,
    data: { data: { msisdn: '603', userType: 'PREPAID', isFamily: no } },
  });
  await Promise.all([loadLines(), refreshMainLine()]);
  expect(dues()).toEqual([20]);
  expect(ownLine(getState())).toBeUndefined();
  // The other pages work with the only line that the home shows.
  expect(selectedLine(getState())?.msisdn).toBe('602');
  read.mockImplementation(async ({ msisdn }) => answerFor(msisdn));
  await refreshLines();
  expect(ownLine(getState())?.msisdn).toBe('602');
});

test('an answer from before a payment does not bring the bill back', async () => {
  let answerLate = (_: object) => {};
  read.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  const early = refreshLines();
  forgetAmounts(['601']);
  expect(dues()).toEqual([undefined, 20]);
  bills[601] = 0;
  await refreshLines();
  answerLate({ message: 8030, data: owing('601', 128.5) });
  await early;
  expect(dues()).toEqual([0, 20]);
});

test('only the details of a line tell whether it has a data subscription', async () => {
  const details = jest.mocked(dashboardApi.TARVOSubProfileQuery);
  const answer = (DataBalance?: SubscriberLine['DataBalance']) => ({
    code: 24171,
    data: { status: true, data: { ...owing('601', 0).data, DataBalance } },
  });
  const known = () => getState().root.lineNumberProfile[0]!.data!.DataBalance;
  expect(known()).toBeUndefined();
  const balance = { balusage: '300 MB', enddate: '2027-01-09 23:59:59' };
  details.mockImplementationOnce(async () => {
    // A payment makes this answer out of date.
    forgetAmounts(['601'], true);
    return answer();
  });
  details.mockResolvedValueOnce(answer(balance));
  await refreshDetails('601');
  await refreshLines();
  expect(known()).toEqual(balance);

  forgetAmounts(['601'], true);
  details.mockResolvedValueOnce({ code: 24172, data: { status: false } });
  expect(await refreshDetails('601')).toBe(false);
  details.mockRejectedValueOnce({ message: 'Network Error' });
  expect(await refreshDetails('601')).toBeUndefined();
  expect(known()).toBeUndefined();
});

test('a line that could not be read keeps its amounts hidden, and is read again by itself', async () => {
  forgetAmounts(['601']);
  bills[601] = 0;
  read.mockRejectedValueOnce({ message: 'Network Error' });
  await refreshLines();
  expect(dues()).toEqual([undefined, 20]);
  await jest.advanceTimersByTimeAsync(5000);
  expect(dues()).toEqual([0, 20]);
});

test('a failed look-up takes no line away, and the next page with balances repeats it', async () => {
  list.mockRejectedValueOnce({ message: 'Network Error' });
  await loadLines();
  expect(dues()).toEqual([128.5, 20]);
  list.mockResolvedValue(listing('601'));
  await reloadStaleLines();
  expect(dues()).toEqual([128.5]);
});

test('the number of a user who is no subscriber is no line, but its e-wallet is known', async () => {
  dispatch(root.addUserInfo([{ ...person, isTarvoUser: false }]));
  dispatch(root.updateLineNumbers(null));
  list.mockResolvedValue({ code: 24208, status: 0 });
  readMain.mockResolvedValue({
    message: 8030,
    data: { data: { ...owing('601', 0).data, SubscriberInfo: { wallet: '20.00' } } },
  });
  await loadLines();
  expect(await refreshMainLine()).toBe(true);
  await refreshLines();
  expect(getState().root.lineNumberProfile).toEqual([]);
  expect(getState().root.mainAccount?.SubscriberInfo?.wallet).toBe('20.00');
});
