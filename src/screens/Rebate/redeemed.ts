import type { RedeemAnswer } from '#/api/rebateApi';
import { confirmed } from '#/hooks/confirmed';
import { Refusal } from '#/utils/answers';
import { refusalOf } from '#/utils/messages';
import { hasCode } from '#/utils/values';

/** Returns the service's words when the free data of the day was redeemed. Throws a `Refusal` otherwise. */
export async function redeemed(
  request: Promise<RedeemAnswer>,
  readAgain: () => unknown = () => {},
) {
  const answer = await confirmed(request, readAgain);
  if (hasCode(answer.code, 16033) && answer.status) return { words: String(answer.message ?? '') };
  throw new Refusal(refusalOf(answer) ?? 'Unable to redeem 2GB');
}
