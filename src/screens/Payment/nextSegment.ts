import type { SubscriberLine } from '#/api/dashboardApi';
import { segment } from '#/config/topUpSegments';
import type { Params } from '#/utils/navigationService';
import type { Handed } from './SegmentScreen';

const { payBill, validity } = segment;
const values: number[] = Object.values(segment);

/** The segment that shows, with the values that have led to it. */
export interface Shown {
  value: number;
  handed: Handed;
  selected: unknown;
  params: Params;
  /** The key of the form: with a new number the form begins anew. */
  turn: number;
}

interface Now {
  /** The parameters with which another screen has opened the tab. */
  params: Params;
  /** The number of the line selected on the dashboard. `line` is its profile. */
  selected: unknown;
  line?: SubscriberLine | null;
  /** Whether the line that was selected before still has a card. */
  hadCard?: boolean;
}

/** Whether another screen has asked for a certain segment or a certain number. */
export const isAsked = ({ subRoute, msisdn }: Params) =>
  subRoute !== undefined || msisdn !== undefined;

/** Returns what the tab shows now. This is `shown` itself when nothing has changed. */
export function nextSegment(shown: Shown, { params, selected, line, hadCard }: Now): Shown {
  const begin = (value: number, handed: Handed = {}): Shown => ({
    value,
    handed,
    selected,
    params,
    turn: shown.turn + 1,
  });

  // A request of another screen is followed once. After that the tab stays as the user has left it.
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
  // The user has selected another line, so the form begins anew. But when the line before has no card, the app has
  // selected this one, because the lines came in late. Then the form keeps what was typed meanwhile.
  return hadCard ? begin(shown.value) : { ...shown, selected };
}
