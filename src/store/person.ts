import { authApi, type SuperAppUser } from '#/api/authApi';
import { together } from '#/utils/together';
import { hasCode, recordsIn, yesOrNo } from '#/utils/values';
import { root } from './actions';
import { currentUser, isSignedIn } from './selectors';
import { amendSession } from './session';
import { getStore } from './store';

/** Services send yes in several forms. Everything else in the app can rely on true and false. */
const withFlags = (person: SuperAppUser): SuperAppUser => ({
  ...person,
  isTarvoUser: yesOrNo(person.isTarvoUser),
  randomMsisdn: yesOrNo(person.randomMsisdn),
  pinReset: yesOrNo(person.pinReset),
});

/** Reads the signed-in user's profile again. Without a good answer the store keeps the old one. */
export async function refreshPerson(): Promise<SuperAppUser | undefined> {
  const { dispatch, getState } = getStore()!;
  if (!isSignedIn(getState())) return undefined;
  const answer = await authApi.getUser().catch(() => undefined);
  const people = recordsIn(answer?.result).map(withFlags);
  const [person] = people;
  if (!hasCode(answer?.message, 7079) || !person?.MSISDN) return undefined;
  dispatch(root.addUserInfo(people));
  // On another phone the user may have changed the number or the address, or chosen a PIN.
  const { MSISDN: msisdn, email, isTarvoUser, randomMsisdn, pinReset } = person;
  const known = { msisdn, email, isTarvoUser, randomMsisdn };
  amendSession({ ...known, ...(pinReset !== undefined && { has_pin: !pinReset }) });
  return person;
}

const readPerson = together(refreshPerson);

/**
 * Returns the signed-in user with the ids that the services need. If a link has opened a screen before the
 * home screen, the profile is read first.
 */
export async function knownPerson() {
  const { getState } = getStore()!;
  if (!currentUser(getState())?.id) await readPerson();
  return currentUser(getState());
}
