import { makeRedirectUri, ResponseType } from 'expo-auth-session';
import { Alert } from 'react-native';

import { AppConfig } from '#/config/appConfig';
import { openProvider } from './openProvider';

const unavailable =
  'Unable to login through fb at this moment, please try again later or contact support.';

export const FacebookLoginProvider = {
  async login(): Promise<{ email: string; accessToken: string }> {
    const clientId = AppConfig.signIn.facebook;
    if (!clientId) throw new Error('Login cancelled');
    const { params } = await openProvider('https://www.facebook.com/v19.0/dialog/oauth', {
      clientId,
      redirectUri: makeRedirectUri({ native: `fb${clientId}://authorize` }),
      scopes: ['public_profile', 'email'],
      responseType: ResponseType.Token,
      usePKCE: false,
      // Asks for the sign-in again, even if an account is still signed in.
      extraParams: { auth_type: 'reauthenticate' },
    }).catch((failure: Error) => {
      if (failure.message !== 'Login cancelled') Alert.alert(unavailable);
      throw failure;
    });
    const accessToken = params.access_token!;
    const answer = await fetch('https://graph.facebook.com/me?fields=id,name,email,birthday', {
      headers: { Authorization: `Bearer ${accessToken}` },
    });
    const { email } = await answer.json();
    return { email, accessToken };
  },
};
