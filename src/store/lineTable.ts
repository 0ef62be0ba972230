import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import { isFinal } from '#/utils/answers';
import { root } from './actions';
import { type LineSource, NotALine, readLine } from './readLine';
import { mainNumber, ownNumbers } from './selectors';
import { getStore } from './store';

/** What is known of a line. */
interface Line {
  /** Undefined: not read yet. Without `data`: the number is no line of the operator. */
  entry?: LineProfileEntry;
  /** Answers to requests before this one are out of date: they could bring back a bill that has been paid. */
  since: number;
  /** Only a short record has come, without what is left of the plan. It is no line for the screens yet. */
  isShort?: boolean;
}
/** By number. Only `updateLine` and `forgetAmounts` write to it, and only `publishLines` tells the screens. */
const table = new Map<string, Line>();
let requests = 0;

/** The latest record of a line, with all that is known. */
export const knownLine = (msisdn: string) => table.get(msisdn)?.entry?.data ?? undefined;

/** Puts the user's lines into the store, in the order of their numbers. Those that are no lines come last. */
export function publishLines() {
  const { dispatch, getState } = getStore()!;
  const state = getState();
  const entries = ownNumbers(state).flatMap((number) => {
    const { entry, isShort } = table.get(number) ?? {};
    return entry && !isShort ? entry : [];
  });
  const lines = entries.filter(({ data }) => data);
  const ordered = [...lines, ...entries.filter(({ data }) => !data)];
  const { lineNumberProfile: shown, mainAccount, loadingProfiles } = state.root;
  // The first line with a card ends the sign that the lines are being read.
  if (loadingProfiles && lines.some(({ data }) => data?.isFamily === false)) {
    dispatch(root.updateLoadingProfiles(false));
  }

  const main = knownLine(String(mainNumber(state))) ?? null;
  if (main !== mainAccount) dispatch(root.updateMainAccount(main));
  // Without a change, no screen must be drawn again.
  if (ordered.length === shown.length && ordered.every((entry, at) => entry === shown[at])) return;
  dispatch(root.updateLineNumbersProfile(ordered));
  // No screen reads these three yet.
  dispatch(root.updateNewSubscriberProfile(ordered));
  const types = lines.map(({ data }) => data!.userType);
  dispatch(root.setHavePostpaidInLineManagement(types.includes('POSTPAID')));
  dispatch(root.setHavePrepaidInLineManagement(types.includes('PREPAID')));
}

/**
 * Reads one line, and updates what is known of it. Resolves to true after that, to false when the service has refused to
 * tell, and to undefined when no answer came. The last two change nothing.
 */
export async function updateLine(msisdn: string, from: LineSource): Promise<boolean | undefined> {
  const request = ++requests;
  const isWhole = from === 'profile';
  let data: SubscriberLine | null = null;
  try {
    data = await readLine(msisdn, from, () => knownLine(msisdn));
  } catch (failure) {
    if (!(failure instanceof NotALine)) return isFinal(failure) ? false : undefined;
  }
  const { entry, since, isShort }: Line = table.get(msisdn) ?? { since: 0, isShort: true };
  // No other answer has the data subscription, so an overtaken one is asked for again.
  if (request < since && from === 'details') return updateLine(msisdn, from);
  // A short record completes what is known, but takes nothing away.
  if (request < since || (entry && !data && !isWhole)) return true;
  const fresh = { status: !!data, msisdn, data };
  const isSame = JSON.stringify(fresh) === JSON.stringify(entry);
  table.set(msisdn, {
    entry: isSame ? entry : fresh,
    since: isWhole ? request : since,
    isShort: isShort && !isWhole && !data?.SeasonPass,
  });
  publishLines();
  return true;
}

const unknownAmounts = { amountDue: undefined, MA: undefined, DA: undefined, wallet: undefined };
const unknownQuotas = { data: '–', minutes: '–', SMS: '–' };

/** A line whose amounts are unknown. `quotas`: what is left of its data is unknown, too. */
export const withoutAmounts = (line: SubscriberLine, quotas = false): SubscriberLine => ({
  ...line,
  amountDue: undefined,
  TotalBonusPoints: undefined,
  subAccount: [],
  SubscriberInfo: { ...line.SubscriberInfo, ...unknownAmounts },
  ...(quotas && { SeasonPass: line.SeasonPass && unknownQuotas, DataBalance: undefined }),
});

/**
 * Marks the amounts of these lines as unknown until they have been read again. A payment has changed them,
 * and a bill that was just paid must not be offered once more.
 */
export function forgetAmounts(numbers: readonly unknown[], quotas?: boolean) {
  for (const number of numbers) {
    const line = table.get(String(number));
    if (!line?.entry?.data) continue;
    const hidden = { ...line.entry, data: withoutAmounts(line.entry.data, quotas) };
    table.set(String(number), { ...line, entry: hidden, since: ++requests });
  }
  publishLines();
}
