import type { ApiAnswer } from '#/api/client';
import { translate } from '#/i18n/i18n';
import type { TextKey, Wording } from '#/i18n/types';
import { Refusal, refuse } from '#/utils/answers';
import { codeText } from '#/utils/messages';

/** The texts for the result codes of a one-time code that wasn't sent or wasn't accepted. */
const texts: Record<number, Wording> = {
  6107: 'OtpLimitExceeded',
  6111: 'VerifyFailed',
  6114: 'OTPREQUIRED',
  6115: 'OTPHASHREQUIRED',
  7000: 'User',
  7028: { words: 'OTP Send Failed' },
  7038: 'USERNOTVERIFIED',
  7039: 'wrongOtp',
  7087: 'MsisdnBelongs',
};

/** After these results the code can no longer be used, so the user can request another one at once. */
const ends: Record<number, TextKey> = {
  6112: 'HASHNOTFOUND',
  6113: 'OTPEXPIRED',
  7032: 'MaxLimit',
};
export const isDead = (code: unknown) => Number(code) in ends;
/** Thrown for these results, so that the screen can offer another code at once. */
export class DeadCode extends Refusal {}

/** Throws when the answer has one of these result codes, or its own reason. */
export function refuseCode({ message, errors }: ApiAnswer) {
  if (isDead(message)) throw new DeadCode(translate(ends[Number(message)]!));
  refuse(message, texts);
  if (errors?.[0]?.msg) throw new Refusal(codeText(errors[0].msg));
}
