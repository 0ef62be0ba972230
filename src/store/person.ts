import { authApi, type SuperAppUser } from '#/api/authApi';
import { hasCode } from '#/utils/values';
import { root } from './actions';
import { currentUser, isSignedIn } from './selectors';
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

let reading: Promise<unknown> | undefined;

/**
 * The signed-in person with the ids by which the services know them. They are read first where a link has
 * opened a screen before the home.
 */
export async function knownPerson() {
  const { getState } = getStore()!;
  if (!currentUser(getState())?.id) {
    reading ??= refreshPerson().finally(() => (reading = undefined));
    await reading;
  }
  return currentUser(getState());
}
