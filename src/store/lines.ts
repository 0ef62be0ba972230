import type { LineProfileEntry } from '#/api/dashboardApi';
import { superAppApi } from '#/api/superAppApi';
import { later } from '#/utils/later';
import { hasCode, isYes, recordsIn, sameNumber } from '#/utils/values';
import {
  DASHBOARD,
  DASHBOARD_KESTREL_SUBSCRIBER_PROFILE,
  root,
  TARVO_SUBSCRIBER_PROFILE_BULK,
} from './actions';
import { takeEvery, takeLatest } from './effects';
import { countUnread } from './inboxBadge';
import { knownLine, publishLines, updateLine } from './lineTable';
import { knownPerson } from './person';
import { identityCard, isSignedIn, isSubscriber, mainNumber, ownNumbers } from './selectors';
import { storage } from './storage';
import { type AppState, getStore, sessionToken } from './store';

/*
 * After a change that the page itself shows, call `refreshLines`. After any other change call `markLinesStale`: the next
 * page with balances then reads the lines. `usePayment` does both for a payment.
 */

/** Reads the lines again after a failure. */
const again = later(() => loadLines());

type Owner = Parameters<typeof superAppApi.getMsisdnByNRIC>[0];
type Listed = Awaited<ReturnType<typeof superAppApi.getMsisdnByNRIC>>;

/** Puts the numbers of the user's lines into the store, main line first. */
async function takeList({ message, code, data }: Listed) {
  const { dispatch, getState } = getStore()!;
  const isFound = hasCode(message, 8019) || hasCode(code, 24209);
  const listed = isFound && isYes(data?.status) ? recordsIn(data?.data) : [];
  const numbers = listed.flatMap(({ msisdn }) => msisdn || []);
  const main = mainNumber(getState());
  if (!numbers.length) {
    // The service lists no lines for an account that has only the main one. Lines that are already known stay, unless
    // they are those of an earlier number.
    const known = getState().root.lineNumbers ?? [];
    if (main && !known.some((number) => sameNumber(number, main))) {
      dispatch(root.updateLineNumbers([main]));
    }
    // The number of a user who is no subscriber must not become a line, and only the record tells that.
    await knownPerson();
    return;
  }
  const own = numbers.findIndex((number) => sameNumber(number, main));
  const ordered = main ? [main, ...numbers.filter((_, at) => at !== own)] : numbers;
  const { selectedMsisdn } = getState().root;
  if (!ordered.some((number) => sameNumber(number, selectedMsisdn))) {
    dispatch(root.updateSelectedMsisdn(ordered[0]));
  }
  dispatch(root.updateMSIDNSOnly(ordered));
  dispatch(root.updateLineNumbers(ordered));
  publishLines();
}

/** Reads the whole record of a line. */
async function readProfile(msisdn: string) {
  if (!(await updateLine(msisdn, 'profile'))) again.plan();
}

/** Reads each line separately, all at once, so that the quick answers show before the slowest. */
async function readOwnLines() {
  await Promise.all(ownNumbers(getStore()!.getState()).map(readProfile));
  if (!again.isPlanned()) again.done();
}

/** Finds the signed-in user's lines and reads them. What fails is read again later. */
export async function loadLines(owner?: Owner) {
  if (!isSignedIn(getStore()!.getState())) return;
  again.begin();
  void storage.remove('reloadLines');
  await superAppApi.getMsisdnByNRIC(owner).then(takeList, () => again.plan());
  await readOwnLines();
  selectVisibleLine();
}

/** The same, with the sign that the lines are being read. */
export async function pullProfiles() {
  const { dispatch } = getStore()!;
  dispatch(root.updateLoadingProfiles(true));
  await loadLines();
  dispatch(root.updateLoadingProfiles(false));
}

/** Reads what the user's lines have left and owe. */
export const refreshLines = () =>
  getStore()!.getState().root.lineNumbers ? readOwnLines() : loadLines();

/**
 * Reads the lines after a purchase with an unknown result. The purchase may still be running, so the lines
 * are read once more after a while, and when a page with balances comes to the front.
 */
export async function readUncertainLines() {
  await refreshLines();
  again.plan(15);
}

/** Marks the lines as out of date. */
export const markLinesStale = () => storage.write('reloadLines', 'true');

/** Reads the lines if they are out of date. Call it when a page with balances comes to the front, or the network. */
export async function reloadStaleLines() {
  if (again.isPlanned() || (await storage.read('reloadLines')) === 'true') await loadLines();
}

/**
 * Reads a line with its data subscription. Resolves to false when the service doesn't tell whether the line has one, and
 * to undefined when no answer came.
 */
export const refreshDetails = async (msisdn: string) =>
  (await updateLine(msisdn, 'details')) && knownLine(msisdn)?.DataBalance !== undefined;

/**
 * Reads the line with the account's number, for its e-wallet and its points. Also for a user whose account doesn't
 * know the line yet. Resolves to false while it is unknown what they have.
 */
export async function refreshMainLine() {
  const { MSISDN } = (await knownPerson()) ?? {};
  const isRead = MSISDN ? await updateLine(String(MSISDN), 'account') : undefined;
  // The selected line may still be on its way, and have a card then.
  selectVisibleLine({ waits: true });
  // Of somebody without a line the service may say in any words that there is nothing to tell.
  return isRead || (isRead === false && !isSubscriber(getStore()!.getState()));
}

/** The lines that have a card. A family line has none, nor has a line that may be one. */
export const cardLines = (entries: LineProfileEntry[]) =>
  entries.filter(({ data }) => data?.isFamily === false);

/**
 * Selects a line that has a card if the selected line has none. Users who have only
 * family lines keep one of those. With `waits`, a line that has not been read stays selected.
 */
function selectVisibleLine({ waits = false } = {}) {
  const state = getStore()!.getState();
  const { lineNumberProfile, selectedMsisdn } = state.root;
  const isSelected = (number: unknown) => sameNumber(number, selectedMsisdn);
  const isRead = lineNumberProfile.some(({ msisdn }) => isSelected(msisdn));
  if (waits && !isRead && ownNumbers(state).some(isSelected)) return;
  const cards = cardLines(lineNumberProfile);
  const shown = cards.length ? cards : lineNumberProfile.filter(({ data }) => data);
  if (shown.some(({ data }) => isSelected(data?.msisdn))) return;
  if (shown[0]) selectLine(shown[0]);
}

/** Selects the line that the other screens work with. */
export function selectLine(entry: LineProfileEntry | undefined) {
  const { dispatch } = getStore()!;
  dispatch(root.updateSelectedMsisdn(entry?.data?.msisdn));
  dispatch(root.updateSelectedMsisdnWithAccountData(entry));
  if (entry) dispatch(root.UnlimitedData(entry.data?.SubscriberInfo));
}

/** The number of the user's main line. Undefined for a user who has none. */
const lineNumber = (state: AppState) => (isSubscriber(state) ? mainNumber(state) : undefined);

export function watchLines() {
  // The account has got its first line, or another number.
  takeEvery(root.addUserInfo.type, async (_, { getState, getOriginalState }) => {
    const number = lineNumber(getState());
    const isOther = number && !sameNumber(number, lineNumber(getOriginalState()));
    if (isOther && isSignedIn(getState())) await pullProfiles();
  });
  // The earlier dashboard asks for the lines of its owner's identity card.
  takeLatest(DASHBOARD.LOAD, (_, { getState }) => {
    const subid = identityCard(getState());
    return loadLines(subid ? { subid, access_token: sessionToken() } : undefined)
      .then(countUnread)
      .catch(() => {});
  });
  // A line that has just come into view is read once more.
  takeLatest(DASHBOARD_KESTREL_SUBSCRIBER_PROFILE.REQUEST, async ({ data }) => {
    if (data?.msisdn) await readProfile(String(data.msisdn));
  });
  takeLatest(TARVO_SUBSCRIBER_PROFILE_BULK.REQUEST, () => refreshLines());
}
