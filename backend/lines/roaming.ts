import type { SubscriberLine } from '#/api/dashboardApi';
import type { LineService } from '#/api/lineApi';
import type { Implementation } from '../service';
import { payFromAirtime } from './balances';

interface Roaming {
  /** The day for which roaming was bought, in Malaysian time. It ends at 23:59. */
  day?: string;
  /** Each new day is bought automatically while the line is abroad. */
  daily?: boolean;
}

const price = 38;
const hour = 60 * 60 * 1000;
const today = () => new Date(Date.now() + 8 * hour).toISOString().slice(0, 10);

const kept = new WeakMap<SubscriberLine, Roaming>();

/**
 * Returns the roaming of a line. Two lines are abroad from the start: one has bought today, the
 * other buys each day automatically.
 */
function roamingOf(line: SubscriberLine): Roaming {
  const atFirst: Record<string, Roaming> = {
    60165550002: { day: today() },
    60165550001: { daily: true },
  };
  const roaming = kept.get(line) ?? atFirst[String(line.msisdn)] ?? {};
  kept.set(line, roaming);
  return roaming;
}

const refuse = (message: string) => ({ status: 0, message_extra: { message } });

type Functions = Extract<keyof LineService, `dataRoaming${string}`>;

/** Data roaming, sold by the day. */
export const roaming: Pick<Implementation<LineService>, Functions> = {
  dataRoamingEnquiry(call, { msisdn }) {
    const { day } = roamingOf(call.ownLine(msisdn));
    if (day !== today()) return { status: 0, message: 'no subscription found' };
    return { status: 1, data: { RoamingExpiration: `${day} 23:59:00` } };
  },

  dataRoamingQueryStatus: (call, { msisdn }) => ({
    status: 1,
    data: { roamStatus: roamingOf(call.ownLine(msisdn)).daily ? 'onroam' : 'offroam' },
  }),

  dataRoamingSubscribe(call, { msisdn }) {
    const line = call.ownLine(msisdn);
    const problem = payFromAirtime(line, price);
    if (problem) return refuse(problem);
    roamingOf(line).day = today();
    return { status: true };
  },

  dataRoamingEnable(call, { msisdn }) {
    const line = call.ownLine(msisdn);
    if (line.userType !== 'POSTPAID') return refuse('Is not postpaid account');
    roamingOf(line).daily = true;
    return { status: true };
  },

  dataRoamingDisable(call, { msisdn }) {
    roamingOf(call.ownLine(msisdn)).daily = false;
    return { status: true };
  },
};
