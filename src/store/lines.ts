import { dashboardApi, type LineProfileEntry } from '#/api/dashboardApi';
import { superAppApi } from '#/api/superAppApi';
import { hasCode, isYes, sameNumber } from '#/utils/values';
import { root } from './actions';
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
    else entries[at] = entry;
  }
  const ordered = mainFirst(entries, ({ data }) => sameNumber(data?.msisdn, main));
  dispatch(root.updateLineNumbersProfile(ordered));

  const types = ordered.map(({ data }) => data?.userType);
  dispatch(root.setHavePostpaidInLineManagement(types.includes('POSTPAID')));
  dispatch(root.setHavePrepaidInLineManagement(types.includes('PREPAID')));
}

/** Asks for each line by itself, all at once, so that the quick ones show before the slowest. */
export async function refreshProfiles(numbers: string[]) {
  const asked = numbers.filter(Boolean).map(async (number) => {
    const answer = await superAppApi.TARVOGetProfileInfoBulk(number);
    if (answer.data && isYes(answer.data.status)) publishProfiles([answer.data]);
  });
  await Promise.allSettled(asked);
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
  const selected = getState().root.selectedMsisdn;
  if (!ordered.some((number) => sameNumber(number, selected))) {
    dispatch(root.updateSelectedMsisdn(ordered[0]));
  }
  dispatch(root.updateMSIDNSOnly(ordered));
  dispatch(root.updateLineNumbers(ordered));
  await refreshProfiles(ordered);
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
}
