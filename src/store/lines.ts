import type { ApiAnswer } from '#/api/client';
import { dashboardApi, type LineProfileEntry, type SubscriberLine } from '#/api/dashboardApi';
import { superAppApi } from '#/api/superAppApi';
import { Refusal } from '#/utils/answers';
import { refusalText } from '#/utils/messages';
import { hasCode, isYes, sameNumber } from '#/utils/values';
import {
  DASHBOARD,
  DASHBOARD_KESTREL_SUBSCRIBER_PROFILE,
  root,
  TARVO_SUBSCRIBER_PROFILE_BULK,
} from './actions';
import { takeLatest } from './effects';
import { knownPerson } from './person';
import { identityCard, isSignedIn, mainNumber } from './selectors';
import { storage } from './storage';
import { getStore, sessionToken } from './store';

/** Puts the first entry with the main number at the top, where it swaps places with the entry there. */
function mainFirst<Entry>(entries: Entry[], isMain: (entry: Entry) => boolean): Entry[] {
  const at = entries.findIndex(isMain);
  if (at <= 0) return entries;
  const ordered = [...entries];
  [ordered[0], ordered[at]] = [entries[at]!, entries[0]!];
  return ordered;
}

/** The lines that have a card. A family line has none, nor has a line that may be one. */
export const cardLines = (entries: LineProfileEntry[]) =>
  entries.filter(({ data }) => data?.isFamily === false || data?.isFamily === 0);

/**
 * Reads the profile of one line, in whichever form it comes. Resolves to an entry without `data` for a
 * number that is no line of the operator.
 */
export async function readLine(msisdn: string): Promise<LineProfileEntry> {
  const answer = await superAppApi.TARVOGetProfileInfoBulk({ msisdn });
  const { code, message, data } = answer as ApiAnswer & { data?: object };
  const entry = [data && 'SubscriberInfo' in data ? answer : (data ?? [])].flat()[0];
  const { status, data: line = null } = (entry ?? {}) as Partial<LineProfileEntry>;
  if (isYes(status) && line) return entry as LineProfileEntry;
  if (hasCode(message, 8031) || hasCode(code, 24232)) return { ...entry, status: 0, data: null };
  throw new Refusal(refusalText(answer as ApiAnswer));
}

/** A line is either prepaid or has bills, whatever other words a service has for that. */
export const withType = (line: SubscriberLine): SubscriberLine => {
  const isPrepaid = (line.userType ?? line.addInfo?.plan) === 'PREPAID';
  return { ...line, userType: isPrepaid ? 'PREPAID' : 'POSTPAID' };
};

let requests = 0;
/** For each line: the request that brought the profile in the store. */
const sources = new Map<string, number>();
/** The lines that have changed since they were read, or that could not be read. */
const unread = new Set<string>();

/**
 * Requests profiles and puts them into the store. An answer is dropped when a later request was answered
 * first: it could bring back a balance that has been spent, or a bill that has been paid.
 */
async function readProfiles(ask: () => Promise<LineProfileEntry[]>) {
  const request = ++requests;
  const answered = (await ask()).map((entry) =>
    entry.data ? { ...entry, data: withType(entry.data) } : entry,
  );
  const own = getStore()!.getState().root.lineNumbers;
  publishProfiles(
    answered.filter(({ data }) => {
      const number = String(data?.msisdn);
      if (!data?.msisdn || request < (sources.get(number) ?? 0)) return false;
      // The line has been removed from the list meanwhile.
      if (own && !own.some((listed) => sameNumber(listed, number))) return false;
      sources.set(number, request);
      unread.delete(number);
      return true;
    }),
  );
}

/**
 * Puts profiles into the store, always in the order of the user's lines. A line without a new answer keeps
 * its old entry, so that no line disappears because its request failed.
 */
function publishProfiles(fresh: LineProfileEntry[]) {
  const { dispatch, getState } = getStore()!;
  const state = getState();
  const main = mainNumber(state);
  const entries = [...state.root.lineNumberProfile];
  for (const entry of fresh) {
    const at = entries.findIndex((old) => sameNumber(old.data?.msisdn, entry.data?.msisdn));
    if (at < 0) entries.push(entry);
    // An unchanged entry must not redraw every screen.
    else if (JSON.stringify(entries[at]) !== JSON.stringify(entry)) entries[at] = entry;
  }
  const numbers = state.root.lineNumbers ?? [];
  const place = ({ data }: LineProfileEntry) => {
    const at = numbers.findIndex((number) => sameNumber(number, data?.msisdn));
    return at < 0 ? numbers.length : at;
  };
  entries.sort((one, other) => place(one) - place(other));
  const ordered = mainFirst(entries, ({ data }) => sameNumber(data?.msisdn, main));
  dispatch(root.updateLineNumbersProfile(ordered));
  dispatch(root.updateNewSubscriberProfile(ordered));

  const types = ordered.map(({ data }) => data?.userType);
  dispatch(root.setHavePostpaidInLineManagement(types.includes('POSTPAID')));
  dispatch(root.setHavePrepaidInLineManagement(types.includes('PREPAID')));
}

const unknownQuotas = { data: '–', minutes: '–', SMS: '–' };

/**
 * Marks the amounts of these lines as unknown until they have been read again. A payment has changed them,
 * and a bill that was just paid must not be offered once more. `quotas`: what is left of the season pass has
 * changed, too.
 */
export function forgetAmounts(numbers: unknown[], quotas = false) {
  const { dispatch, getState } = getStore()!;
  const entries = getState().root.lineNumberProfile.map((entry) => {
    const { data } = entry;
    if (!data || !numbers.some((number) => sameNumber(number, data.msisdn))) return entry;
    // Makes `readProfiles` drop answers that are still on their way: they are older than the payment.
    sources.set(String(data.msisdn), ++requests);
    unread.add(String(data.msisdn));
    const { amountDue, MA, DA, wallet, ...info } = data.SubscriberInfo ?? {};
    return {
      ...entry,
      data: {
        ...data,
        amountDue: undefined,
        subAccount: [],
        SubscriberInfo: info,
        SeasonPass: quotas && data.SeasonPass ? unknownQuotas : data.SeasonPass,
      },
    };
  });
  dispatch(root.updateLineNumbersProfile(entries));
  dispatch(root.updateNewSubscriberProfile(entries));
}

/**
 * Requests each line separately, all at once, so that the quick answers show before the slowest. A line
 * whose request failed or was refused counts as unread, and a number that is no line of the operator as read.
 */
export async function refreshProfiles(numbers: string[], onAnswer?: () => void) {
  const read = (number: string) =>
    readProfiles(async () => {
      const entry = await readLine(number).finally(onAnswer);
      if (entry.data) return [entry];
      unread.delete(String(number));
      return [];
    }).catch(() => void unread.add(String(number)));
  await Promise.all(numbers.filter(Boolean).map(read));
}

/**
 * Runs when the user pulls down a line dashboard. It also finds lines that were added or removed. If that
 * fails, the known lines are read.
 */
export async function pullProfiles() {
  const { dispatch, getState } = getStore()!;
  const known = getState().root.lineNumbers ?? [];
  const done = () => void dispatch(root.updateLoadingProfiles(false));
  dispatch(root.updateLoadingProfiles(true));
  const look = findLines(done).catch((failure) => {
    if (!known.length) throw failure;
    return false;
  });
  await settle(
    look.then(async (found) => {
      if (!found) await refreshProfiles(known, done);
    }),
  );
  done();
}

/**
 * The details of one of the user's lines. Only here does a missing `DataBalance` prove that the line has no
 * data subscription: other profiles may leave it out.
 */
export async function readDetails(msisdn: string): Promise<SubscriberLine> {
  const request = { access_token: sessionToken(), msisdn };
  const answer = await dashboardApi.TARVOSubProfileQuery(request);
  const { status, data: line } = answer.data ?? {};
  if (hasCode(answer.code, 24171) && isYes(status) && line) return line;
  throw new Refusal(refusalText(answer));
}

/** Reads what a data subscription has changed on a line, without waiting for all lines. */
export async function refreshDetails(msisdn: string) {
  const { lineNumberProfile } = getStore()!.getState().root;
  const known = lineNumberProfile.find(({ data }) => sameNumber(data?.msisdn, msisdn));
  const read = readProfiles(async () => {
    const found = await readDetails(msisdn);
    return known?.data ? [{ ...known, data: { ...known.data, ...found } }] : [];
  });
  await read.catch(() => {});
}

/**
 * Reads only the user's main line. The home screen shows its e-wallet and its points. The number of a person
 * without a line, or with one that the account does not know yet, is no line to show.
 */
export async function refreshMainLine() {
  const { MSISDN: number, isTarvoUser } = (await knownPerson()) ?? {};
  if (!number || isTarvoUser === false) return;
  const msisdn = String(number);
  await readProfiles(async () => {
    const { message, data } = await superAppApi.getSubscriberProfile({ msisdn });
    return hasCode(message, 8030) && data?.data ? [{ status: true, msisdn, data: data.data }] : [];
  });
  // When the service lists no lines, this is the only one to select.
  selectVisibleLine();
}

type Owner = Parameters<typeof superAppApi.getMsisdnByNRIC>[0];

/** Finds the signed-in user's lines and reads their profiles. After a failure they are read again later. */
export function loadLines(owner?: Owner) {
  void storage.remove('reloadLines');
  return settle(findLines(undefined, owner));
}

/** Puts the user's lines into the store, main line first. Returns false when the service did not list them. */
async function findLines(onAnswer?: () => void, owner?: Owner): Promise<boolean> {
  const { dispatch, getState } = getStore()!;
  if (!isSignedIn(getState())) return true;
  const { message, code, data } = await superAppApi.getMsisdnByNRIC(owner);
  const main = mainNumber(getState());
  const isFound = hasCode(message, 8019) || hasCode(code, 24209);
  const listed = isFound && isYes(data?.status) ? data?.data : undefined;
  if (!listed?.length) {
    // The service refuses an account that has no line of the operator. Lines that are already known stay.
    if (main && !listed && !getState().root.lineNumbers) dispatch(root.updateLineNumbers([main]));
    // A line that was just paid for is read all the same: its amounts are hidden until then.
    await refreshProfiles([...unread], onAnswer);
    return !!listed;
  }

  const numbers = listed.map(({ msisdn }) => msisdn);
  const own = numbers.findIndex((number) => sameNumber(number, main));
  const ordered = main ? [main, ...numbers.filter((_, at) => at !== own)] : numbers;
  const isListed = (msisdn: unknown) => ordered.some((number) => sameNumber(number, msisdn));
  for (const number of unread) if (!isListed(number)) unread.delete(number);

  const { lineNumberProfile, selectedMsisdn } = getState().root;
  const kept = lineNumberProfile.filter((entry) => isListed(entry.data?.msisdn));
  if (kept.length < lineNumberProfile.length) dispatch(root.updateLineNumbersProfile(kept));
  if (!isListed(selectedMsisdn)) dispatch(root.updateSelectedMsisdn(ordered[0]));
  dispatch(root.updateMSIDNSOnly(ordered));
  dispatch(root.updateLineNumbers(ordered));
  await refreshProfiles(ordered, onAnswer);
  selectVisibleLine();
  return true;
}

/**
 * Selects a line that has a card if the selected line has none. Users who have only
 * family lines keep one of those.
 */
function selectVisibleLine() {
  const { lineNumberProfile, selectedMsisdn } = getStore()!.getState().root;
  const cards = cardLines(lineNumberProfile);
  const shown = cards.length ? cards : lineNumberProfile;
  if (shown.some(({ data }) => sameNumber(data?.msisdn, selectedMsisdn))) return;
  if (shown[0]) selectLine(shown[0]);
}

/** Reads the balances of all lines in one request, after a purchase. */
export async function refreshLines() {
  const { lineNumbers: msisdn } = getStore()!.getState().root;
  const readAll = async () => {
    const { code, status, data } = await dashboardApi.TARVOGetProfileInfoBulk({ msisdn: msisdn! });
    if (hasCode(code, 24231, 24232) && isYes(status) && data) return data;
    throw new Error(`No profiles: ${code}`);
  };
  await settle(msisdn?.length ? readProfiles(readAll) : findLines());
}

/**
 * Reads the lines after a purchase with an unknown outcome. The purchase may still be running, so the lines
 * are read once more after a while, and when a page with balances comes to the front.
 */
export async function readUncertainLines() {
  await refreshLines();
  await markLinesStale(15);
}

/** Waits for a reading. If it has failed, or a line is still unread, the lines are read again later. */
async function settle(reading: Promise<unknown>) {
  const done = await reading.then(
    () => unread.size === 0,
    () => false,
  );
  if (done) tries = 0;
  else await markLinesStale();
}

/** How long to wait before unread lines are requested again, in seconds. */
const pauses = [2, 5, 15, 30, 60];
let tries = 0;
let retry: ReturnType<typeof setTimeout> | undefined;

/**
 * Reads the lines again after a pause. The pause is partly random: phones that failed together
 * must not all come back together.
 */
function markLinesStale(pause = pauses[Math.min(tries++, pauses.length - 1)]!) {
  clearTimeout(retry);
  retry = setTimeout(() => void reloadStaleLines(), pause * 1000 * (0.5 + Math.random()));
  return storage.write('reloadLines', 'true');
}

/** Call this when the network is back. The waits for unread lines start again with the shortest one. */
export async function hurryStaleLines() {
  tries = 0;
  if ((await storage.read('reloadLines')) === 'true') await markLinesStale();
}

/**
 * Reads the lines again if they are out of date: a screen has changed them, or the balance could not be
 * read after a payment. It runs by itself, and whenever a page with balances comes to the front.
 */
export async function reloadStaleLines() {
  if ((await storage.read('reloadLines')) === 'true') await loadLines();
}

/** Selects the line that the other screens work with. */
export function selectLine(entry: LineProfileEntry | undefined) {
  const { dispatch } = getStore()!;
  dispatch(root.updateSelectedMsisdn(entry?.data?.msisdn));
  dispatch(root.updateSelectedMsisdnWithAccountData(entry));
  if (entry) dispatch(root.UnlimitedData(entry.data?.SubscriberInfo));
}

/** Shows a badge on the inbox while any of the lines has an unread message. */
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
  const hasUnread = counters?.length
    ? counters.some(({ unread_counter }) => unread_counter > 0)
    : messageCounter > 0;
  dispatch(root.updateMessageCounters(hasUnread ? 1 : 0));
}

export function watchLines() {
  // The earlier dashboard asks for the lines of its owner's identity card.
  takeLatest(DASHBOARD.LOAD, (_, { getState }) => {
    const subid = identityCard(getState());
    return loadLines(subid ? { subid, access_token: sessionToken() } : undefined)
      .then(countUnread)
      .catch(() => {});
  });
  // A line that has just come into view is read once more.
  takeLatest(DASHBOARD_KESTREL_SUBSCRIBER_PROFILE.REQUEST, ({ data }) =>
    data?.msisdn ? settle(refreshProfiles([data.msisdn])) : undefined,
  );
  takeLatest(TARVO_SUBSCRIBER_PROFILE_BULK.REQUEST, () => refreshLines());
}
