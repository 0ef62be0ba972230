import { authApi } from '#/api/authApi';
import { granted, refuse } from '#/utils/answers';

/** Has a code sent to the user's new e-mail address. Returns the hash that belongs to the code. */
export async function requestEmailCode(newEmail: string) {
  const answer = await authApi.changeEmail({ newEmail });
  refuse(answer.message, { 7063: { words: 'EMAIL already taken' }, 6107: 'OtpLimitExceeded' });
  granted(answer, 7064);
  return answer.otpHash || answer.emailtoken;
}
