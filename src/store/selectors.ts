import type { LoginSession, SuperAppUser } from '#/api/authApi';
import { sameNumber } from '#/utils/values';
import type { AppState } from './store';

export const isSignedIn = (state: AppState) => state.auth.token !== null;

/** The user's profile, whatever form the store has it in. Right after a sign-in only a few fields are known. */
export function currentUser({ root: { userInfo } }: AppState): Partial<SuperAppUser> | undefined {
  if (!userInfo) return undefined;
  if (Array.isArray(userInfo)) return userInfo[0];
  return 'user' in userInfo ? thinProfile(userInfo) : (userInfo as SuperAppUser);
}

const profiles = new WeakMap<LoginSession, Partial<SuperAppUser>>();

function thinProfile(session: LoginSession) {
  const { msisdn: MSISDN, email, userId, isTarvoUser, randomMsisdn } = session.user;
  const known = profiles.get(session) ?? { MSISDN, email, userId, isTarvoUser, randomMsisdn };
  profiles.set(session, known);
  return known;
}

/** The user's first and last name. Either may be missing. */
export const fullName = (person?: Partial<SuperAppUser>) =>
  [person?.firstName, person?.lastName].filter(Boolean).join(' ');

/** The account's number: the user's main line. */
export const mainNumber = (state: AppState) => currentUser(state)?.MSISDN;

/** Whether the user has a line. Until their record has been read, everybody counts as a subscriber. */
export const isSubscriber = (state: AppState) => currentUser(state)?.isTarvoUser !== false;

/**
 * The account's number, if the user knows it. An account that was opened through another provider has an
 * invented number, which is never shown.
 */
export const shownNumber = (person?: Partial<SuperAppUser>) =>
  person?.status === 2 || person?.randomMsisdn ? undefined : person?.MSISDN;

/** The user's picture, unless the app shows the standard one. */
export const userPicture = (state: AppState) =>
  state.root.userProfileAvatar || currentUser(state)?.profileImage;

/** The numbers of the user's lines, each of them once. The number of a user who is no subscriber is none. */
export function ownNumbers(state: AppState) {
  const main = mainNumber(state);
  const numbers = new Set((state.root.lineNumbers ?? (main ? [main] : [])).map(String));
  if (!isSubscriber(state)) numbers.delete(String(main));
  return [...numbers];
}

/** What has been read about one of the user's numbers. Without `data`, the number is no line. */
export const readEntry = ({ root }: AppState, number: unknown) =>
  root.lineNumberProfile.find(({ msisdn }) => sameNumber(msisdn, number));

/**
 * Whether it is known which lines the user has, and what each of them is. Until then, nobody may be told that they
 * have none.
 */
export function areLinesKnown(state: AppState) {
  if (!isSubscriber(state)) return true;
  return !!state.root.lineNumbers && ownNumbers(state).every((number) => readEntry(state, number));
}

/**
 * For a page that has found no line to work with: whether all lines are known, and the user has some. They belong to a
 * family plan, or can't be used there for another reason.
 */
export const hasOtherLines = (state: AppState) =>
  areLinesKnown(state) && state.root.lineNumberProfile.some(({ data }) => data);

/** One of the user's own lines. */
export const lineWith = (state: AppState, number: unknown) =>
  readEntry(state, number)?.data ?? undefined;

/** What the e-wallet of one of the user's lines holds. That of the account's number is known before its line. */
export const walletOf = (state: AppState, number: unknown) =>
  (sameNumber(number, mainNumber(state)) ? state.root.mainAccount : lineWith(state, number))
    ?.SubscriberInfo?.wallet;

/**
 * The user's own line: the main one, or the next if that is none. Until it has been read, no other line takes its
 * place: a purchase could go to the wrong line.
 */
export function ownLine(state: AppState) {
  const entries = ownNumbers(state).map((number) => readEntry(state, number));
  return entries.find((entry) => !entry || entry.data)?.data ?? undefined;
}

/** The identity card that the user's lines are registered with. */
export const identityCard = ({ root }: AppState) => root.lineNumberProfile[0]?.data?.subscriberId;

/** The line that the user has selected, with its latest profile. */
export const selectedLine = (state: AppState) => lineWith(state, state.root.selectedMsisdn);

/** The premium account's number, or else the main one: a sign-in does not set the first. */
export const accountNumber = (state: AppState) =>
  state.root.kestrelAccountInfo?.number?.msisdn ?? mainNumber(state);
export const accountProfileId = (state: AppState) =>
  state.root.kestrelAccountInfo?.number?.profile_id ?? currentUser(state)?.profileId;
