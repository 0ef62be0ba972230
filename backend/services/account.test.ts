import type { Refused } from '../refused';
import { Call } from '../service';
import { BackendState } from '../state';
import { accountService } from './account';
import { pinService } from './pin';

const aisyah = '60123456789';
const daniel = '60112223344';

function start() {
  const state = new BackendState();
  const guest = new Call(state, undefined, '');
  const as = (msisdn: string) =>
    new Call(state, state.openSession(state.personByNumber(msisdn)!).token, '');
  const code = () => state.outbox[0]!.code!;
  return { state, guest, as, code };
}

/** Signs in with a password. Returns a refusal like any other answer. */
const signIn = async (guest: Call, password: string) => {
  const attempt = async () =>
    accountService.login(guest, { email: 'aisyah@example.com', password });
  return attempt().catch(({ answer }: Refused) => answer);
};

afterEach(() => jest.restoreAllMocks());

/** Each case types one or more codes. Only the last answer is checked. */
test.each([
  ['right', 7051, 0, (code: string) => [code]],
  ['used before', 6112, 0, (code: string) => [code, code]],
  ['wrong', 7039, 0, () => ['000000x']],
  [
    'right after too many wrong ones',
    7032,
    0,
    (code: string) => [...Array(5).fill('wrong!'), code],
  ],
  ['expired', 6113, 6, (code: string) => [code]],
])('a sign-in code that is %s is answered %i', async (_, answer, minutes, tries) => {
  const { guest, code } = start();
  const { token: hash } = await accountService.login(guest, { MSISDN: aisyah });
  const later = Date.now() + minutes * 60_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);

  const answers = [];
  for (const otp of tries(code()))
    answers.push(await accountService.loginMobile(guest, { hash, otp }));
  expect(answers.at(-1)).toMatchObject({ message: answer });
});

test('a code opens only what it was sent for', async () => {
  const { state, guest, as, code } = start();
  const { token: hash } = await accountService.forgetPassword(guest, {
    email: 'aisyah@example.com',
  });
  expect(await accountService.loginMobile(guest, { hash, otp: code() })).toEqual({ message: 6112 });

  const { token } = await accountService.editNumber(as(aisyah));
  const otp = code();
  expect(await accountService.verifyTransactionTac(as(daniel), { hash: token, otp })).toEqual({
    message: 6112,
  });
  expect(state.sessions.size).toBe(2);
});

test.each([
  [
    'password',
    7032,
    ({ guest }: ReturnType<typeof start>) =>
      (right: boolean) =>
        signIn(guest, right ? 'Kestrel123' : 'guess'),
  ],
  [
    'PIN',
    7032,
    ({ as }: ReturnType<typeof start>) => {
      const call = as(aisyah);
      return (right: boolean) =>
        pinService.validatePin(call, { pinCode: right ? '246810' : '000000' });
    },
  ],
])('the fifth wrong %s locks out the right one too', async (_, locked, prepare) => {
  const attempt = prepare(start());
  for (let tries = 0; tries < 5; tries++) await attempt(false);
  expect(await attempt(true)).toEqual({ message: locked });
});

test('a PIN is replaced only with a code sent to the registered number', async () => {
  const { as, code } = start();
  const call = as(aisyah);
  const replace = (tac?: string) =>
    pinService.createPin(call, { newPinCode: '111222', msisdn: daniel, tac });
  const send = (to: string, from = call) =>
    pinService.requestTac(from, { type: 'REQUEST_SELFCARE_TAC', tacData: { msisdn: to } });
  await send(daniel, as(daniel));
  expect(await replace()).toMatchObject({ status: 0 });
  expect(await replace(code())).toMatchObject({ status: 0 });
  await send('60139876543');
  expect(await replace(code())).toMatchObject({ status: 0 });

  await send(aisyah);
  expect(await replace(code())).toMatchObject({ status: 1 });
});

test('number and e-mail address change only after the person has proven who they are', async () => {
  const { as } = start();
  const call = as(aisyah);
  const change = () => accountService.editNewNumber(call, { newMSISDN: '60139876543' });
  expect(change).toThrow('verify your account');
  expect(() => accountService.changeEmail(call, { newEmail: 'x@example.com' })).toThrow();
  await accountService.verifyPassword(call, { password: 'Kestrel123' });
  expect(await change()).toMatchObject({ message: 7061 });
});

test('a locked password or PIN is replaced with a code, and the new one works at once', async () => {
  const { guest, as, code } = start();
  const call = as(aisyah);
  for (let tries = 0; tries < 5; tries++) {
    await signIn(guest, 'guess');
    await pinService.validatePin(call, { pinCode: '000000' });
  }

  await pinService.requestTac(call, { type: 'REQUEST_SELFCARE_TAC', tacData: { msisdn: aisyah } });
  await pinService.createPin(call, { newPinCode: '111222', tac: code() });
  expect(await pinService.validatePin(call, { pinCode: '111222' })).toEqual({ message: 4038 });

  const { token: hash } = await accountService.forgetPassword(guest, {
    email: 'aisyah@example.com',
  });
  await accountService.changePassword(guest, { hash, otp: code(), password: 'Kestrel!24' });
  expect(await signIn(guest, 'Kestrel!24')).toMatchObject({ message: 7051 });
});

test('nobody can sign up with a number before the code sent to it was typed', async () => {
  const { guest, code } = start();
  const MSISDN = '60149990000';
  const register = (email: string) =>
    accountService.registerData(guest, {
      email,
      MSISDN,
      password: 'Kestrel!24',
      OSType: 'ios',
      registrationType: 1,
    });
  const { token: hash } = await accountService.sendRegisterOtp(guest, { MSISDN });
  expect(await register('early@example.com')).toEqual({ message: 7059 });
  await accountService.verifyRegisterOTP(guest, { hash, otp: code() });
  expect(await register('siti@example.com')).toEqual({ message: 7007 });
});

test('a code opens the e-wallet of the line that it was sent to, and no other', async () => {
  const { state, as, code } = start();
  const call = as(aisyah);
  const request = (type: string, msisdn: string) =>
    pinService.requestTac(call, { type, tacData: { msisdn } });
  expect(await request('VERIFY_EWALLET', aisyah)).toMatchObject({ status: 0 });
  await expect(async () => request('REQUEST_SELFCARE_TAC', daniel)).rejects.toThrow('belong');

  const { token: hash } = await request('REQUEST_SELFCARE_TAC', '60139876543');
  await pinService.pinverifyTAC(call, { hash, otp: code() });
  expect([...call.session.walletTacs.keys()]).toEqual(['60139876543']);
  expect(state.outbox[0]!.to).toBe('60139876543');
});
