import type { SubscriberLine } from '#/api/dashboardApi';
import type { Params } from '#/utils/navigationService';
import type { Handed } from './SegmentScreen';

export const payBill = 0;
export const validity = 4;
const values = [payBill, 1, 2, 3, validity];

/** The segment in view, and what it was chosen by. */
export interface Shown {
  value: number;
  handed: Handed;
  selected: unknown;
  params: Params;
  /** Each turn is a new form. */
  turn: number;
}

interface Now {
  /** What another screen has asked the tab for. */
  params: Params;
  /** The line selected on the dashboard, by its number and with its profile. */
  selected: unknown;
  line?: SubscriberLine | null;
}

/** Whether another screen wants a certain segment, or one for a certain number. */
export const isAsked = ({ subRoute, msisdn }: Params) =>
  subRoute !== undefined || msisdn !== undefined;

/** What the tab shows now; the same object where nothing has changed. */
export function nextSegment(shown: Shown, { params, selected, line }: Now): Shown {
  const begin = (value: number, handed: Handed = {}): Shown => ({
    value,
    handed,
    selected,
    params,
    turn: shown.turn + 1,
  });

  // What another screen asks for counts once; without it a visit finds the tab as it was left.
  if (isAsked(params) && params !== shown.params) {
    const { subRoute = shown.value, msisdn, favouriteAmount } = params;
    const value = Number(subRoute);
    if (!values.includes(value)) return { ...shown, params };
    if (value === validity && line?.userType === 'POSTPAID') return begin(payBill);
    return begin(value, {
      msisdn: msisdn ? String(msisdn) : undefined,
      favouriteAmount: Math.max(0, Number(favouriteAmount) || 0),
    });
  }
  if (selected === shown.selected) return shown;
  // Another line has been selected since. Where there was none, the lines have only come in late: what was
  // typed meanwhile stays.
  return shown.selected ? begin(shown.value) : { ...shown, selected };
}
