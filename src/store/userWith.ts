import { accountOf, authApi, type SignInAnswer } from '#/api/authApi';
import { isTurnedDown } from '#/utils/answers';
import { hasCode } from '#/utils/values';

/**
 * Returns the user whose account opens with this address and password, or undefined. The only way to find
 * out is to sign in, so the session that this opens is ended again.
 */
export async function userWith(account: { email: string; password: string }) {
  const answer = await (authApi.login(account) as Promise<SignInAnswer>).catch((failure) => {
    if (isTurnedDown(failure)) return undefined;
    throw failure;
  });
  if (!hasCode(answer?.message, 7051)) return undefined;
  const { token, user } = answer!;
  void accountOf({ read: () => token })
    .logoutSuperApp()
    .catch(() => {});
  return user;
}
