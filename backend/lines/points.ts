import { pointsRewards, voucherFor } from '../data/rewards';
import { Refused } from '../refused';
import { vouchersOf } from '../sales/vouchers';
import type { Call } from '../service';

/** Returns the details of the user's main line, which contain the points. */
const account = ({ state, person }: Call) => state.lines.get(person.user.MSISDN)?.SubscriberInfo;

export const pointsOf = (call: Call) => account(call)?.bonusPoint ?? 0;

/** Adds points to the user and records the reason. A negative number takes points away. */
export function movePoints(call: Call, points: number, description: string) {
  const held = account(call);
  if (!held) throw new Refused(403, 'Points are for people with a TARVO line.');
  const left = pointsOf(call) + points;
  if (left < 0) throw new Refused(409, 'You do not have enough points for this reward.');
  held.bonusPoint = left;
  const { state, person } = call;
  state.note({
    person,
    action: points < 0 ? 100 : 101,
    msisdn: person.user.MSISDN,
    amount: 0,
    points: Math.abs(points),
    description,
  });
}

/** Spends points on a reward. The price comes from the catalogue, not from the phone. */
export function redeemWithPoints(call: Call, id: string) {
  const reward = pointsRewards.find(({ _id }) => _id === id);
  if (!reward) throw new Refused(404, 'This reward is no longer offered.');
  if (reward.endDate < new Date().toISOString().slice(0, 10)) {
    throw new Refused(409, 'This reward has ended.');
  }
  movePoints(call, -reward.pointsRequired, reward.name);
  vouchersOf(call.person).unshift(voucherFor(reward));
}
