import { AuthRequest, type AuthRequestConfig, ResponseType } from 'expo-auth-session';
import { randomUUID } from 'expo-crypto';

type Config = Partial<AuthRequestConfig> & Pick<AuthRequestConfig, 'clientId' | 'redirectUri'>;

/** Opens a provider's own sign-in page. Rejects when the user cancels. */
export async function openProvider(authorizationEndpoint: string, config: Config) {
  const request = new AuthRequest({ scopes: ['openid', 'email', 'profile'], ...config });
  const result = await request.promptAsync({ authorizationEndpoint });
  const isRefused = result.type === 'error' && result.params.error !== 'access_denied';
  if (isRefused) throw new Error(result.error?.message);
  if (result.type !== 'success') throw new Error('Login cancelled');
  return { params: result.params, codeVerifier: request.codeVerifier };
}

/** For providers that return the ID token at once. */
export async function askForIdToken(endpoint: string, clientId: string, redirectUri: string) {
  const { params } = await openProvider(endpoint, {
    clientId,
    redirectUri,
    responseType: ResponseType.IdToken,
    usePKCE: false,
    extraParams: { nonce: randomUUID(), prompt: 'select_account' },
  });
  return params.id_token!;
}
