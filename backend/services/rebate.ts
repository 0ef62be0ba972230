/*
 * Runs a rebate programme in which each person has one record with a stage and a list of
 * redemptions. Most methods reach that record through a check of the identity card, which throws
 * for a card that isn't on one of the person's lines. Registration moves the stage from open to
 * review, and termination moves it from running to closed. Daily data is given in the running
 * stage alone, and both ways to redeem it lead to one function, so they share the limit of the
 * day.
 */
import type { RebateService } from '#/api/rebateApi';
import { states } from '../data/onlineStore';
import { perPerson } from '../lists';
import type { Person } from '../records';
import { Refused } from '../refused';
import type { Call, Implementation } from '../service';

type Stage = 'open' | 'closed' | 'review' | 'running';

/**
 * Gives a moment at twelve minutes past the hour in local time. setDate rolls over month borders,
 * so six days before the 3rd falls in the previous month.
 */
const daysAgo = (days: number, hour: number) => {
  const at = new Date();
  at.setDate(at.getDate() - days);
  at.setHours(hour, 12, 0, 0);
  return at;
};

/** Users with many lines have applied, dealers have the rebate, and two lines are enough to apply. */
const stageOf = ({ dealer, lines }: Person): Stage => {
  // The order of the checks decides: a dealer with three lines is in review, and a dealer with one
  // or two lines is running.
  if (lines.length > 2) return 'review';
  if (dealer) return 'running';
  return lines.length === 2 ? 'open' : 'closed';
};

/**
 * The methods below change the stage and the list in place, so they rely on getting the same
 * record again for the same person.
 */
const rebateOf = perPerson((person) => {
  const stage = stageOf(person);
  // Pairs of days ago and hour, nearest day first. The latest is yesterday, so a person in the
  // running stage can redeem right away.
  const earlier = [
    [1, 9],
    [2, 20],
    [3, 8],
    [6, 13],
  ];
  return {
    stage,
    /** Newest first. */
    redeemed: (stage === 'running' ? earlier : []).map(([days, hour]) => ({
      at: daysAgo(days!, hour!),
      msisdn: person.lines[0]!,
    })),
  };
});

/** Returns the user's own rebate. Throws for any other identity card. */
function ownRebate({ person, state }: Call, ic_no?: string) {
  // Any line of the person may carry the card; it needn't be the first one.
  const isOwn = person.lines.some((line) => state.lines.get(line)?.subscriberId === ic_no);
  if (!isOwn) throw new Refused(403, 'This record does not belong to your account.');
  return rebateOf(person);
}

/**
 * Compares calendar days in local time, not spans of 24 hours: something redeemed at 23:50 no
 * longer counts ten minutes later. A missing date is not today.
 */
const isToday = (at?: Date) => at?.toDateString() === new Date().toDateString();

/** Redeems the free data of the day, once a day. */
function redeem({ person }: Call, msisdn: string) {
  // The limit belongs to the person, not to the number. After one line has redeemed, another line
  // of the same person is refused until the next day.
  const { stage, redeemed } = rebateOf(person);
  const refusal =
    stage !== 'running'
      ? 'This number has no PRIHATIN package.'
      : isToday(redeemed[0]?.at) &&
        'You have already redeemed your Prihatin 2GB data today.\n\nPlease try again tomorrow.';
  if (refusal) return { code: 16034, status: 0, data: { message: refusal } };
  // The new entry must go to the front, because the check for today looks at the first entry
  // alone.
  redeemed.unshift({ at: new Date(), msisdn });
  return { code: 16033, status: 1, message: 'Your 2GB of free data is ready to use.' };
}

/**
 * Looks at the first four characters of the encoded text; the rest of the picture isn't examined.
 */
const isJpeg = (picture: string) => picture.startsWith('/9j/');

export const rebateService: Implementation<RebateService> = {
  checkRegistrationEligibility(call, { ic_no }) {
    const { stage } = ownRebate(call, ic_no);
    if (stage === 'closed') return { RespData: { ResponseCode: 'BPR01' } };
    // Covers both review and running, so someone who has applied or has the rebate can't apply
    // again.
    if (stage !== 'open') return { RespData: { ResponseCode: 'BPR02' } };
    return { RespData: { ResponseCode: 'BPR00', Details: { Counter: 12 } } };
  },

  checkSubscriberStatus(call, { ic_no }) {
    const { stage } = ownRebate(call, ic_no);
    if (stage === 'running') return { RespData: { ResponseCode: 'CDB00' } };
    // An open or closed stage gives an empty object, without any response code.
    return { RespData: stage === 'review' ? { ResponseCode: 'CDB01' } : {} };
  },

  statesList: () => ({ code: 19045, data: { data: states.map(({ name }) => ({ name })) } }),

  prihatinRegistration(call, { ic_no, msisdn, state, ...pictures }) {
    const own = ownRebate(call, ic_no);
    // Called for its check alone: it rejects a number that isn't the caller's, before the
    // application is judged.
    call.ownLine(msisdn);
    const { front_image, back_image, selfie_image } = pictures;
    const isComplete =
      [front_image, back_image, selfie_image].every(isJpeg) &&
      states.some(({ name }) => name === state);
    // A wrong stage, a picture that doesn't pass and an unknown state share one code, so the
    // answer doesn't tell which it was.
    if (own.stage !== 'open' || !isComplete) return { code: 16022 };
    own.stage = 'review';
    return { code: 16021 };
  },

  checkFreeBalance(call, { ic_no }) {
    const { stage, redeemed } = ownRebate(call, ic_no);
    if (stage !== 'running') return { code: 16052 };
    const midnight = new Date();
    // The free data lasts until 23:59 local time, though toJSON writes that moment in UTC.
    midnight.setHours(23, 59, 0, 0);
    const freeDataBalance = isToday(redeemed[0]?.at) ? '2048 MB left' : '512 MB left';
    return { code: 16051, data: { data: { freeDataBalance, freeDataExpiry: midnight.toJSON() } } };
  },

  redeemData2GB(call, { ic_no }) {
    ownRebate(call, ic_no);
    // The request names no line, so the data is booked on the person's first one.
    return redeem(call, call.person.lines[0]!);
  },
  penjanaRedeemData2GB: (call, { msisdn }) => redeem(call, String(call.ownLine(msisdn).msisdn)),

  terminateSubscriber(call, { ic_no, msisdn }) {
    const own = ownRebate(call, ic_no);
    call.ownLine(msisdn);
    if (own.stage !== 'running') {
      const message = 'This number has no PRIHATIN package.';
      return { code: 16026, status: 0, data: { RespData: { message } } };
    }
    // The list of redemptions is kept, so the report still shows them after the end. A new
    // registration is refused, as the stage is closed and not open.
    own.stage = 'closed';
    const ResponseDescription = 'Your PRIHATIN package has ended.';
    return { code: 16025, status: 1, data: { RespData: { ResponseDescription } } };
  },

  getRedeemReportByIc(call, { ic_no }) {
    const { redeemed } = ownRebate(call, ic_no);
    const data = redeemed.map(({ at, msisdn }) => ({
      redeemon: at.toJSON(),
      redeemtype: 'Daily 2GB Data',
      msisdn,
    }));
    return { code: 16027, data: { data } };
  },
};
