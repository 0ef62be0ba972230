/*
 * Tests how a new SIM card becomes a line, and how its pack is refunded. `hold` gives a fresh
 * state and one checked serial, `verify` goes through the identity check for it, and `profile`
 * builds the request that uses the result. The order matters: the service refuses a serial that
 * hasn't been checked, and a profile whose identity check hasn't been passed.
 */
import { onboarding } from '../pages/onboarding';
import { Call } from '../service';
import { BackendState } from '../state';
import { ekycService } from './ekyc';

const iccid = '896019260000000011';
const student = '896019260000000052';
const returnUrl = 'http://localhost:8081/payment-return.html?once=1';

/** Checks the SIM card with this serial, without a sign-in. */
function hold(serial = iccid) {
  const state = new BackendState();
  const call = new Call(state, undefined, 'http://localhost:4000');
  // This marks the card as held. Without it `startEkycProcess` answers
  // 'IncompleteActivationDetails', and `verify` fails at `data!`.
  ekycService.checkSimSerial(call, { iccid: serial });
  return { state, call };
}

/** Opens the site of the identity check, and returns from there with the result. */
async function verify({ state, call }: ReturnType<typeof hold>, choice: string, serial = iccid) {
  const { data } = await ekycService.startEkycProcess(call, {
    iccid: serial,
    fullname: 'Aisyah',
    id_number: '900512-10-5566',
    id_type: 'ic',
    country: 'Malaysia',
    request_from: 'KESTRELAPP',
    request_time: '2024-03-09 14:05:00',
    msisdn: null,
    returnUrl,
  });
  const { onboarding_id, onboarding_url } = data!;
  const form = async () => Buffer.from(`choice=${choice}`);
  // An empty choice leaves the page out, so the run exists but has no outcome yet.
  const page = choice && (await onboarding(state, new URL(onboarding_url), form));
  return { id: onboarding_id, back: page && page.headers?.Location };
}

const profile = (onboarding_id: string | null, changes = {}) => ({
  onboarding_id,
  result: 1,
  iccid,
  msisdn: null,
  email: 'aisyah@example.com',
  mother_maiden_name: 'Siti',
  home_address: null,
  university_company_name: null,
  university_company_address: null,
  documents: [],
  ...changes,
});

test('a SIM card comes to life for whoever has proven who they are, once', async () => {
  const holder = hold();
  const { call, state } = holder;
  const { id, back } = await verify(holder, 'pay');
  expect(back).toBe(`${returnUrl.split('?')[0]}?result=1`);
  // The second check has to start while the card is still inactive, because `startEkycProcess`
  // refuses an active one.
  const again = await verify(holder, 'pay');

  expect(await ekycService.createProfile(call, profile(id))).toMatchObject({ status: true });
  // The app repeats the request if the first answer was lost.
  expect(await ekycService.createProfile(call, profile(id))).toMatchObject({ status: true });
  // This run was passed too, but it hasn't been carried out, so the rule for repeated requests
  // doesn't cover it and the active card is refused.
  expect(await ekycService.createProfile(call, profile(again.id))).toMatchObject({ status: false });
  expect(await ekycService.checkSimSerial(call, { iccid })).toEqual({
    status: false,
    message: 'NumberActivated',
  });
  // The line belongs to Aisyah, because the identity card is hers.
  expect(state.personByEmail('aisyah@example.com')!.lines).toContain('60171110011');
});

// Each row gives the choice made on the page and what the profile request changes. The check
// itself is always for the first card.
test.each<[string, string, object]>([
  ['a check that was not passed', 'cancel', {}],
  ['a check that nobody has finished', '', {}],
  ['the check for another SIM card', 'pay', { iccid: student }],
  ['documents that never came', 'pay', { documents: ['elsewhere'] }],
  ['no check at all', 'pay', { onboarding_id: null }],
])('%s makes no profile', async (_, choice, changes) => {
  const holder = hold();
  const { id } = await verify(holder, choice);
  const answer = await ekycService.createProfile(holder.call, profile(id, changes));
  expect(answer).toMatchObject({ status: false });
  expect(holder.state.sims.get(iccid)!.isActive).toBe(false);
});

test('a serial opens five looks at the registers, and none once it is in use', async () => {
  const { call } = hold();
  const look = (serial: string, id_number: string) =>
    ekycService.checkIdWithPlan(call, { iccid: serial, id_number });
  // Only the first serial has been through `checkSimSerial`, so this one gives no look at all.
  expect(await look('896019260000000078', '800101-01-1234')).toMatchObject({
    message: 'IncompleteActivationDetails',
  });
  expect(await look(iccid, '800101-01-1234')).toMatchObject({ message: 'JpnBlacklist' });
  expect(await look(iccid, '810823-08-6021')).toMatchObject({ message: 'MaximumNumberReached' });
  // The two refusals above have used up two looks, since a look is counted before the registers
  // are read. Rounds 2, 3 and 4 bring the count to five, and the next one is refused.
  for (let looks = 2; looks < 5; looks++) await look(iccid, '900512-10-5566');
  expect(await look(iccid, '900512-10-5566')).toMatchObject({ message: 'ReachedMaxScan' });
});

test('a pack is paid back once, to one account, and is worth nothing afterwards', async () => {
  const { call, state } = hold();
  state.sims.get(iccid)!.documents.add('receipt');
  const refund = (bank_account: string) =>
    ekycService.requestRefund(call, {
      bank_account,
      bank_account_name: 'Meranti Bank',
      email: 'a@example.com',
      full_name: 'Aisyah',
      iccid,
      image: 'receipt',
      phone_number: '60123456789',
      plan_info: null,
      transaction_date: null,
      transaction_id: null,
    });
  expect(await refund('1')).toMatchObject({ status: true });
  expect(await refund('1')).toMatchObject({ status: true });
  // The first refund fixed the account as '1', so another account gets nothing, while a repeat for
  // '1' is granted again.
  expect(await refund('2')).toMatchObject({ status: false });
  expect(await ekycService.checkSimSerial(call, { iccid })).toMatchObject({ status: false });
});
