import { authApi, type SuperAppUser } from '#/api/authApi';
import { hasCode } from '#/utils/values';
import { root } from './actions';
import { isSignedIn } from './selectors';
import { getStore } from './store';

/** Reads the signed-in person's profile again. Without a good answer the store keeps the old one. */
export async function refreshPerson(): Promise<SuperAppUser | undefined> {
  const { dispatch, getState } = getStore()!;
  if (!isSignedIn(getState())) return undefined;
  const { message, result } = await authApi.getUser().catch(() => ({ message: 0, result: [] }));
  if (!hasCode(message, 7079) || !result?.[0]) return undefined;
  dispatch(root.addUserInfo(result));
  return result[0];
}
