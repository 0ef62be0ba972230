import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import type { Call } from '../service';

/** A favourite's account, without who its owner is in the registers and where the owner lives. */
function withoutIdentity({ subscriberId, ...line }: SubscriberLine): SubscriberLine {
  const { regType, regId, address, addressLn2, city, state, postalCode, ...info } =
    line.SubscriberInfo ?? {};
  return { ...line, SubscriberInfo: info };
}

/** What the caller may know of a line: a stranger's only as far as a payment to it depends on it. */
export function visibleLine(call: Call, line: SubscriberLine): SubscriberLine {
  const { lines = [], favourites = [] } = call.isSignedIn ? call.person : {};
  const number = String(line.msisdn);
  if (lines.includes(number)) return line;
  if (favourites.some(({ SubLineMSISDN }) => SubLineMSISDN === number)) {
    return withoutIdentity(line);
  }
  const { msisdn, userType, isFamily, addInfo } = line;
  const { plan, status } = line.SubscriberInfo ?? {};
  return { msisdn, userType, isFamily, addInfo, SubscriberInfo: { plan, status } };
}

export function profileEntry(call: Call, msisdn: unknown): LineProfileEntry {
  const number = String(msisdn);
  const line = call.state.lines.get(number);
  return line
    ? { status: true, msisdn: number, data: visibleLine(call, line) }
    : { status: false, msisdn: number, message: 'This is not a TARVO number.', data: null };
}
