import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import type { Call } from '../service';

/** Returns a favourite's line without the owner's identity card and address. */
function withoutIdentity({ subscriberId, ...line }: SubscriberLine): SubscriberLine {
  const { regType, regId, address, addressLn2, city, state, postalCode, ...info } =
    line.SubscriberInfo ?? {};
  return { ...line, SubscriberInfo: info };
}

/** Returns what the caller may see of a line: of a stranger's line, only what a payment needs. */
export function visibleLine(call: Call, line: SubscriberLine): SubscriberLine {
  const { lines = [], favourites = [], user } = call.isSignedIn ? call.person : {};
  const number = String(line.msisdn);
  // The account's own number may not be linked to it yet.
  if (lines.includes(number) || user?.MSISDN === number) return line;
  if (favourites.some(({ SubLineMSISDN }) => SubLineMSISDN === number)) {
    return withoutIdentity(line);
  }
  const { msisdn, userType, isFamily, addInfo } = line;
  const { plan, status } = line.SubscriberInfo ?? {};
  return { msisdn, userType, isFamily, addInfo, SubscriberInfo: { plan, status } };
}

/** A line's profile. Its data subscription stands only in the details of the line. */
export function profileEntry(call: Call, msisdn: unknown): LineProfileEntry {
  const number = String(msisdn);
  const line = call.state.lines.get(number);
  return line
    ? { status: true, msisdn: number, data: { ...visibleLine(call, line), DataBalance: undefined } }
    : { status: false, msisdn: number, message: 'This is not a TARVO number.', data: null };
}
