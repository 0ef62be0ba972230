import { Platform } from 'react-native';

import { osType } from '#/platform/device';
import { SocialLogin } from '#/platform/SocialLogin';
import { appleLoginRequest, googleLoginRequest } from '#/store/actions';
import { askAgain } from './askAgain';
import { useAppDispatch } from './useAppStore';

const registry = SocialLogin.getInstance();

/** Signs in with an account at Google or Apple, where that is available. Nothing happens when the user cancels. */
export function useSocialSignIn() {
  const dispatch = useAppDispatch();

  const google = async () => {
    const { idToken } = await registry.socialLogin('Google').login();
    dispatch(googleLoginRequest({ access_token: idToken, OSType: osType }));
  };
  const apple = async () => {
    const { identityToken, authorizationCode } = await registry.socialLogin('Apple').login();
    dispatch(
      appleLoginRequest({
        access_token: identityToken ?? '',
        code: authorizationCode ?? '',
        notificationKey: ' ',
        notificationStatus: 0,
        role: 1,
      }),
    );
  };
  const start = (signIn: () => Promise<void>) => () =>
    void signIn().catch((failure: Error & { code?: string }) => {
      const cancelled =
        failure.message === 'Login cancelled' || failure.code === 'ERR_REQUEST_CANCELED';
      if (!cancelled) void askAgain(failure, { mayRetry: false, about: 'app' });
    });
  return {
    google: registry.socialLogin('Google').isKnown ? start(google) : undefined,
    apple: Platform.OS === 'ios' ? start(apple) : undefined,
  };
}
