import { authApi, type SuperAppUser } from '#/api/authApi';
import { hasCode } from '#/utils/values';
import { root } from './actions';
import { isSignedIn } from './selectors';
import { getStore } from './store';

/** Reads the signed-in person's profile again. Without a good answer the store keeps the old one. */
export async function refreshPerson(): Promise<SuperAppUser | undefined> {
  const { dispatch, getState } = getStore()!;
  if (!isSignedIn(getState())) return undefined;
  const answer = await authApi.getUser().catch(() => undefined);
  const people = answer?.result?.filter(Boolean);
  if (!hasCode(answer?.message, 7079) || !people?.[0]) return undefined;
  dispatch(root.addUserInfo(people));
  return people[0];
}
