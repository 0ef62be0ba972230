/*
 * Exercises quota shares and airtime purchases on sample lines with known balances, and checks the
 * balances after both accepted and refused requests. A refusal counts as correct only if nothing
 * has moved, so each failing case also compares the quota of both lines.
 */
import { Call } from '../service';
import { BackendState } from '../state';
import { seasonPassService } from './seasonpass';

const main = '60123456789'; // 48.7 GB, postpaid
const prepaid = '60139876543'; // 12.5 GB, RM 23.20 of credit
const stranger = '60112223344'; // 12.5 GB
const pin = '246810';

function signIn() {
  const state = new BackendState();
  const session = state.openSession(state.personByNumber(main)!);
  const call = new Call(state, session.token, 'http://localhost:4000');
  const data = () => [prepaid, stranger].map((line) => state.lines.get(line)!.SeasonPass!.data);
  return { state, call, data };
}

/**
 * A valid share that the failing cases alter in one respect each, so that the altered part is what
 * causes the refusal.
 */
const share = {
  amount: 0 as const,
  currency: 'MYR' as const,
  description: 'A share',
  msisdn: prepaid,
  destMsisdn: stranger,
  data: 2.5,
  voice: 0,
  sms: 0,
  pin,
};

test('a share moves quota from one line to the other', async () => {
  const { call, data } = signIn();
  expect(await seasonPassService.seasonPassTransferWithoutPin(call, share)).toMatchObject({
    message: 8007,
  });
  // Starting from 12.5 GB each, 2.5 GB leaves the first line and arrives on the second.
  expect(data()).toEqual(['10 GB', '15 GB']);
});

test.each([
  ['a wrong PIN', { pin: '000000' }],
  ['more than one share takes', { data: 10.1 }],
  ['an amount below nothing', { data: -1, sms: 1 }],
  ['a number that is no line', { destMsisdn: '60100000000' }],
  ["somebody else's quota", { msisdn: stranger, destMsisdn: prepaid }],
])('nothing is shared with %s', async (_, changes) => {
  const { call, data } = signIn();
  // Starting from a resolved promise turns an error thrown at once into a rejection. Its status
  // then stands in for the message code, so refusals and thrown errors are checked alike.
  const answer = await Promise.resolve()
    .then(() => seasonPassService.seasonPassTransferWithoutPin(call, { ...share, ...changes }))
    .catch(({ status }) => ({ message: status }));
  expect(answer.message).not.toBe(8007);
  expect(data()).toEqual(['12.5 GB', '12.5 GB']);
});

test('airtime pays what the package costs, whatever the order says, and only with the PIN', async () => {
  const { state, call } = signIn();
  const order = { amount: 0.01, idProduct: 'SP-7', msisdn: prepaid };
  const credit = () => {
    const { MA = 0, DA = 0 } = state.lines.get(prepaid)!.SubscriberInfo!;
    return MA + DA;
  };
  const refused = await seasonPassService.seasonPassAirTime(call, { ...order, pin: '000000' });
  // Both accounts, MA and DA, are added up, so the test doesn't depend on which one pays.
  expect([refused.message, credit()]).toEqual([8001, 23.2]);
  const bought = await seasonPassService.seasonPassAirTime(call, { ...order, pin });
  // The credit falls by 10, from 23.2 to 13.2, although the order names 0.01.
  expect([bought.message, credit()]).toEqual([8002, 13.2]);
});
