import type { RedeemAnswer } from '#/api/rebateApi';
import { made, Refusal } from '#/utils/answers';
import { refusalOf } from '#/utils/messages';
import { hasCode } from '#/utils/values';

/** Returns the service's words when the free data of the day was redeemed. */
export async function redeemed(request: Promise<RedeemAnswer>) {
  const { message } = await made(
    request,
    ({ code, status }) => hasCode(code, 16033) && status,
    (answer) => new Refusal(refusalOf(answer) ?? 'Unable to redeem 2GB'),
  );
  return { words: String(message ?? '') };
}
