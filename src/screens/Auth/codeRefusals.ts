import type { ApiAnswer } from '#/api/client';
import { translate } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import { Refusal, refuse } from '#/utils/answers';
import { codeText } from '#/utils/messages';
import { hasCode } from '#/utils/values';

/** What the account service says of a one-time code that it does not send or does not take. */
const texts = {
  6107: 'OtpLimitExceeded',
  6111: 'VerifyFailed',
  6114: 'OTPREQUIRED',
  6115: 'OTPHASHREQUIRED',
  7000: 'User',
  7028: 'OTP Send Failed',
  7038: 'USERNOTVERIFIED',
  7039: 'wrongOtp',
  7087: 'MsisdnBelongs',
};

/** After these nothing can be done with the code any more, so nobody has to wait for another one. */
const ends: Record<number, TextKey> = {
  6112: 'HASHNOTFOUND',
  6113: 'OTPEXPIRED',
  7032: 'MaxLimit',
};
export const isDead = (code: unknown) => Number(code) in ends;
export class DeadCode extends Refusal {}

/**
 * A code that was sent to the service before, and that it no longer knows, has been accepted: only the
 * answer was lost, or the person came back from the next step.
 */
export const isTaken = ({ message }: ApiAnswer, again: boolean) => again && hasCode(message, 6112);

/** Ends the task when the answer is one of these, or brings a reason of its own. */
export function refuseCode({ message, errors }: ApiAnswer) {
  if (isDead(message)) throw new DeadCode(translate(ends[Number(message)]!));
  refuse(message, texts);
  if (errors?.[0]?.msg) throw new Refusal(codeText(errors[0].msg));
}
