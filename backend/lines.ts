import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import type { Call } from './service';

/** What the caller may know of a line: a stranger's identity and address stay with the stranger. */
export function visibleLine(call: Call, line: SubscriberLine): SubscriberLine {
  if (call.isSignedIn && call.person.lines.includes(String(line.msisdn))) return line;
  const { regId, regType, address, addressLn2, city, state, postalCode, ...info } =
    line.SubscriberInfo ?? {};
  void [regId, regType, address, addressLn2, city, state, postalCode];
  const { subscriberId, ...rest } = line;
  void subscriberId;
  return { ...rest, SubscriberInfo: info };
}

export function profileEntry(call: Call, msisdn: unknown): LineProfileEntry {
  const number = String(msisdn);
  const line = call.state.lines.get(number);
  return line
    ? { status: true, msisdn: number, data: visibleLine(call, line) }
    : { status: false, msisdn: number, message: 'This is not a TARVO number.', data: null };
}
