/*
 * Reads and changes the short list of favourite numbers that belongs to a line. Each function
 * first gets the current list through the caller's own line, and the two that change it check the
 * request before they store a new list.
 */
import type { SelfcareService } from '#/api/selfcareApi';
import type { Call, Implementation } from '../service';

type Functions = 'getFnFList' | 'addFnFList' | 'removeFnFList';

/** The family and friends numbers of each line. One prepaid line starts with two. */
const registered = new WeakMap<object, string[]>();
/**
 * Used only until a list is stored for the line. A stored empty list still counts, so these two do
 * not come back after the user removes them.
 */
const beginnings: Record<string, string[]> = { '60112223344': ['60123456789', '60198887777'] };

/** Returns the numbers of one of the user's own lines, and a function that replaces them. */
function numbersOf(call: Call, msisdn: unknown) {
  const line = call.ownLine(msisdn);
  return {
    numbers: registered.get(line) ?? beginnings[String(line.msisdn)] ?? [],
    // Callers pass a new array and never alter the old one, which may be the shared starting list.
    keep: (numbers: string[]) => void registered.set(line, numbers),
  };
}

const refused = (message: string) => ({ status: 0, message });

export const familyAndFriends: Pick<Implementation<SelfcareService>, Functions> = {
  getFnFList: (call, { msisdn }) => ({
    status: 1,
    data: numbersOf(call, msisdn).numbers.map((number) => ({ number })),
  }),

  addFnFList(call, { fnfNo, msisdn }) {
    const { numbers, keep } = numbersOf(call, msisdn);
    const number = String(fnfNo);
    if (!call.state.lines.has(number) || number === String(msisdn)) {
      return refused('This number cannot be added.');
    }
    if (numbers.includes(number)) return refused('This number is on your list already.');
    // Checked after the duplicate test, so a repeated number on a full list is reported as a
    // duplicate. With four numbers a fifth still fits.
    if (numbers.length >= 5) return refused('Your list holds five numbers and is full.');
    keep([...numbers, number]);
    return { code: 24290, status: 1, data: { status: 1 } };
  },

  removeFnFList(call, { fnfNo, msisdn }) {
    const { numbers, keep } = numbersOf(call, msisdn);
    const left = numbers.filter((number) => number !== String(fnfNo));
    // An equal length means that the filter found nothing to remove, so nothing is stored.
    if (left.length === numbers.length) return refused('This number is not on your list.');
    keep(left);
    return { status: 1 };
  },
};
