/*
 * Answers profile, line and payment lookups, and passes on the home tiles and the activity list.
 * Most of the work is shaping: the same line or list is wrapped differently depending on the
 * person or the request. `nonTarvoUserStatus` is the exception, as it changes the person in the
 * shared state.
 */
import type { SuperAppService } from '#/api/superAppApi';
import { activityPage } from '../data/activity';
import { rewardTiles, areaTiles } from '../data/home';
import { profileEntry, visibleLine } from '../lines/lines';
import type { Implementation } from '../service';

export const superAppService: Implementation<SuperAppService> = {
  TARVOGetProfileInfoBulk(call, { msisdn }) {
    const entry = profileEntry(call, msisdn);
    // The person's `lineForm` chooses the wrapping: 'list' puts the entry in an array, 'alone'
    // returns it bare, and anything else, including no sign-in, puts it under `data`.
    const form = call.isSignedIn && call.person.lineForm;
    if (form === 'list') return { code: entry.data ? 24231 : 24232, status: 1, data: [entry] };
    return form === 'alone' ? entry : { message: entry.data ? 8030 : 8031, data: entry };
  },

  getSubscriberProfile(call, { msisdn }) {
    const line = call.person && call.state.lines.get(String(msisdn));
    return line ? { message: 8030, data: { data: visibleLine(call, line) } } : { message: 8031 };
  },

  getMsisdnByNRIC(call, owner) {
    const { lines } = call.person;
    const data = { status: 1, data: lines.map((msisdn) => ({ msisdn })) };
    // Without a `subid` the list is returned whatever its length. With one, it takes at least two
    // lines: a person with a single line gets 24208 and no list.
    if (!owner?.subid) return { message: 8019, data };
    return lines.length > 1 ? { code: 24209, status: 1, data } : { code: 24208, status: 0 };
  },

  nonTarvoUserStatus({ state, person }) {
    const { MSISDN } = person.user;
    if (!state.lines.has(MSISDN)) return { message: 8657 };
    // A number that another person holds is refused before anything is changed, so a line is not
    // given to a second person here.
    const isTaken = state.people.some((other) => other !== person && other.lines.includes(MSISDN));
    if (isTaken) return { message: 8659 };
    person.user.isTarvoUser = true;
    // The check keeps the number from being listed twice when the request is repeated.
    if (!person.lines.includes(MSISDN)) person.lines.push(MSISDN);
    return { message: 4042 };
  },

  /** Works for any number and without a sign-in, so it returns only what a payment needs. */
  nonTarvoUserTopup({ state }, { msisdn }) {
    const line = state.lines.get(String(msisdn));
    if (!line) return { data: ['This is not a TARVO number.'] };
    // Keeps the first character of each word and drops the rest with the spaces, so 'Ann Bee Lim'
    // becomes 'ABL'.
    const name = line.SubscriberInfo?.name?.replace(/(\w)\S*\s*/g, '$1');
    const payee =
      line.userType === 'POSTPAID'
        ? { amountDue: 1, idproduct: '40', prodcode: 'PostpaidPayment' }
        : { offerCode: 'Prepaid', idproduct: '42', prodcode: 'PrepaidTopUp' };
    return { data: [{ name, ...payee }] };
  },

  getAllBAPages: () => ({ message: 8272, results: { docs: areaTiles } }),
  getZunoList: () => ({ message: 8720, list: { docs: rewardTiles } }),

  getActivityList: (call, request) => ({ message: 9056, data: activityPage(call, request) }),
};
