import { dashboardApi, type LineProfileEntry } from '#/api/dashboardApi';
import { superAppApi } from '#/api/superAppApi';
import { hasCode, isYes, sameNumber } from '#/utils/values';
import {
  DASHBOARD,
  DASHBOARD_KESTREL_SUBSCRIBER_PROFILE,
  root,
  TARVO_SUBSCRIBER_PROFILE_BULK,
} from './actions';
import { takeLatest } from './effects';
import { mainNumber } from './selectors';
import { getStore } from './store';

/** The first entry that carries the main number changes places with the first of all. */
export function mainFirst<Entry>(entries: Entry[], isMain: (entry: Entry) => boolean): Entry[] {
  const at = entries.findIndex(isMain);
  if (at <= 0) return entries;
  const ordered = [...entries];
  [ordered[0], ordered[at]] = [entries[at]!, entries[0]!];
  return ordered;
}

/** The lines that have a card: a family line, or one of which that is not known, has none. */
export const cardLines = (entries: LineProfileEntry[]) =>
  entries.filter(({ data }) => data?.isFamily === false || data?.isFamily === 0);

/**
 * Puts fresh profiles into the store. A line keeps its place, and one that was not answered keeps
 * its old entry, so no line vanishes because its request failed.
 */
export function publishProfiles(fresh: LineProfileEntry[]) {
  const { dispatch, getState } = getStore()!;
  const state = getState();
  const main = mainNumber(state);
  const entries = [...state.root.lineNumberProfile];
  for (const entry of fresh) {
    if (!entry.data) continue;
    const at = entries.findIndex((old) => sameNumber(old.data?.msisdn, entry.data!.msisdn));
    if (at < 0) entries.push(entry);
    // An answer that says nothing new must not set every screen going.
    else if (JSON.stringify(entries[at]) !== JSON.stringify(entry)) entries[at] = entry;
  }
  const ordered = mainFirst(entries, ({ data }) => sameNumber(data?.msisdn, main));
  dispatch(root.updateLineNumbersProfile(ordered));
  dispatch(root.updateNewSubscriberProfile(ordered));

  const types = ordered.map(({ data }) => data?.userType);
  dispatch(root.setHavePostpaidInLineManagement(types.includes('POSTPAID')));
  dispatch(root.setHavePrepaidInLineManagement(types.includes('PREPAID')));
}

/** Asks for each line by itself, all at once, so that the quick ones show before the slowest. */
export async function refreshProfiles(numbers: string[], onAnswer?: () => void) {
  const asked = numbers.filter(Boolean).map(async (number) => {
    const answer = await superAppApi.TARVOGetProfileInfoBulk(number).finally(onAnswer);
    if (answer.data && isYes(answer.data.status)) publishProfiles([answer.data]);
  });
  await Promise.allSettled(asked);
}

/** What a pull on a line dashboard does. Lines that could not be loaded before are looked up anew. */
export async function pullProfiles() {
  const { dispatch, getState } = getStore()!;
  const { lineNumbers } = getState().root;
  const done = () => void dispatch(root.updateLoadingProfiles(false));
  dispatch(root.updateLoadingProfiles(true));
  if (lineNumbers?.length) await refreshProfiles(lineNumbers, done);
  else await loadLines().catch(done);
  done();
}

/** The details that a data subscription has changed, beside the profiles. */
export async function readSubProfile(msisdn: string) {
  const { dispatch, getState } = getStore()!;
  const access_token = getState().auth.token?.accessToken;
  const answer = await dashboardApi
    .TARVOSubProfileQuery({ access_token, msisdn })
    .catch(() => undefined);
  if (!hasCode(answer?.code, 24171) || answer?.data?.status !== true) return;
  const { lineNumberProfile } = getState().root;
  const details = { [msisdn]: answer.data.data };
  dispatch(root.updateNewSubscriberProfile([...lineNumberProfile, details]));
}

/** The person's main line alone: its e-wallet and its points show on the home. */
export async function refreshMainLine() {
  const msisdn = mainNumber(getStore()!.getState());
  if (!msisdn) return;
  const { message, data } = await superAppApi.getSubscriberProfile({ msisdn: String(msisdn) });
  if (hasCode(message, 8030) && data?.data) {
    publishProfiles([{ status: true, msisdn, data: data.data }]);
  }
}

/** Which lines belong to the signed-in person, main line first, and then their profiles. */
export async function loadLines() {
  const { dispatch, getState } = getStore()!;
  const { message, data } = await superAppApi.getMsisdnByNRIC();
  const main = mainNumber(getState());
  if (!hasCode(message, 8019) || data?.status !== 1 || !data.data) {
    if (main) dispatch(root.updateLineNumbers([main]));
    return;
  }
  if (data.data.length === 0) return;

  const numbers = data.data.map(({ msisdn }) => msisdn);
  const own = numbers.findIndex((number) => sameNumber(number, main));
  const ordered = main ? [main, ...numbers.filter((_, at) => at !== own)] : numbers;
  const isListed = (msisdn: unknown) => ordered.some((number) => sameNumber(number, msisdn));

  const { lineNumberProfile, selectedMsisdn } = getState().root;
  const kept = lineNumberProfile.filter((entry) => isListed(entry.data?.msisdn));
  if (kept.length < lineNumberProfile.length) dispatch(root.updateLineNumbersProfile(kept));
  if (!isListed(selectedMsisdn)) dispatch(root.updateSelectedMsisdn(ordered[0]));
  dispatch(root.updateMSIDNSOnly(ordered));
  dispatch(root.updateLineNumbers(ordered));
  await refreshProfiles(ordered);
  selectVisibleLine();
}

/** A family line, or one that was not answered, gives the selection to a line that has a card. */
function selectVisibleLine() {
  const { lineNumberProfile, selectedMsisdn } = getStore()!.getState().root;
  const shown = cardLines(lineNumberProfile);
  if (shown.some(({ data }) => sameNumber(data?.msisdn, selectedMsisdn))) return;
  if (shown[0]) selectLine(shown[0]);
}

/** After a purchase: the balances of all lines in one request. A failure leaves them as they were. */
export async function refreshLines(numbers = getStore()!.getState().root.lineNumbers ?? []) {
  if (!numbers.length) return;
  const answer = await dashboardApi
    .TARVOGetProfileInfoBulk({ msisdn: numbers })
    .catch(() => undefined);
  if (hasCode(answer?.code, 24231, 24232) && isYes(answer?.status) && answer?.data) {
    publishProfiles(answer.data);
  }
}

/** The line whose numbers the other screens act on. */
export function selectLine(entry: LineProfileEntry | undefined) {
  const { dispatch } = getStore()!;
  dispatch(root.updateSelectedMsisdn(entry?.data?.msisdn));
  dispatch(root.updateSelectedMsisdnWithAccountData(entry));
  if (entry) dispatch(root.UnlimitedData(entry.data?.SubscriberInfo));
}

/** The inbox has a badge while any of the lines has a message that was not read. */
async function countUnread() {
  const { dispatch, getState } = getStore()!;
  const { lineNumbers, messageCounter } = getState().root;
  if (!lineNumbers?.[0]) return;
  const { msisdn_message_status: counters } = await dashboardApi.getInboxMessage({
    msisdn: lineNumbers[0],
    msisdn_message_status: lineNumbers,
    page: 1,
    limit: 10,
  });
  const unread = counters?.length
    ? counters.some(({ unread_counter }) => unread_counter > 0)
    : messageCounter > 0;
  dispatch(root.updateMessageCounters(unread ? 1 : 0));
}

export function watchLines() {
  takeLatest(DASHBOARD.LOAD, () =>
    loadLines()
      .then(countUnread)
      .catch(() => {}),
  );
  // The line that has just come into view is read once more.
  takeLatest(DASHBOARD_KESTREL_SUBSCRIBER_PROFILE.REQUEST, ({ data }) =>
    data?.msisdn ? refreshProfiles([data.msisdn]) : undefined,
  );
  takeLatest(TARVO_SUBSCRIBER_PROFILE_BULK.REQUEST, () => refreshLines());
}
