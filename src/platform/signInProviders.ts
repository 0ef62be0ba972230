import * as AppleAuthentication from 'expo-apple-authentication';
import { applicationId } from 'expo-application';
import { exchangeCodeAsync, makeRedirectUri } from 'expo-auth-session';
import { Platform } from 'react-native';

import { AppConfig } from '#/config/appConfig';
import { FacebookLoginProvider } from './facebookSignIn';
import { askForIdToken, openProvider } from './openProvider';

const { googleIos, googleAndroid, testProvider } = AppConfig.signIn;

const testIdentity = (provider: string) => {
  if (!testProvider) throw new Error(`This build is not known to ${provider}.`);
  return askForIdToken(testProvider, provider, makeRedirectUri());
};

const clientId = Platform.OS === 'ios' ? googleIos : googleAndroid;

const GoogleLoginProvider = {
  /** Google refuses an app without a client id. */
  isKnown: !!(clientId || testProvider),

  async login(): Promise<{ idToken: string }> {
    if (!clientId) return { idToken: await testIdentity('Google') };

    const redirectUri = makeRedirectUri({ native: `${applicationId}:/oauthredirect` });
    const { params, codeVerifier } = await openProvider(
      'https://accounts.google.com/o/oauth2/v2/auth',
      { clientId, redirectUri, extraParams: { prompt: 'select_account' } },
    );
    const tokens = await exchangeCodeAsync(
      { clientId, redirectUri, code: params.code!, extraParams: { code_verifier: codeVerifier! } },
      { tokenEndpoint: 'https://oauth2.googleapis.com/token' },
    );
    return { idToken: tokens.idToken! };
  },
};

const AppleLoginProvider = {
  async login(): Promise<{ identityToken: string | null; authorizationCode: string | null }> {
    if (testProvider) {
      return { identityToken: await testIdentity('Apple'), authorizationCode: null };
    }
    const { EMAIL, FULL_NAME } = AppleAuthentication.AppleAuthenticationScope;
    return AppleAuthentication.signInAsync({ requestedScopes: [EMAIL, FULL_NAME] });
  },
};

/** The sign-in providers. Each `login` rejects when the user cancels or the provider fails. */
export const signInProviders = {
  Google: GoogleLoginProvider,
  Apple: AppleLoginProvider,
  Facebook: FacebookLoginProvider,
};
