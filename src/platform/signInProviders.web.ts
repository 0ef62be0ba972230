import { AppConfig } from '#/config/appConfig';
import { FacebookLoginProvider } from './facebookSignIn';
import { askForIdToken } from './openProvider';

const { googleWeb, testProvider } = AppConfig.signIn;

const GoogleLoginProvider = {
  isKnown: !!(googleWeb || testProvider),

  async login() {
    const endpoint = googleWeb ? 'https://accounts.google.com/o/oauth2/v2/auth' : testProvider;
    if (!endpoint) throw new Error('This build is not known to Google.');
    const page = new URL(endpoint, document.baseURI).href;
    const wayBack = new URL('.', document.baseURI).href;
    return { idToken: await askForIdToken(page, googleWeb ?? 'Google', wayBack) };
  },
};

const AppleLoginProvider = {
  async login(): Promise<{ identityToken: string | null; authorizationCode: string | null }> {
    throw new Error('Apple signs in on iOS only.');
  },
};

/** The sign-in providers, as far as they work in a browser. */
export const signInProviders = {
  Google: GoogleLoginProvider,
  Apple: AppleLoginProvider,
  Facebook: FacebookLoginProvider,
};
