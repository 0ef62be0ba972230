import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import type { Call } from './service';

/** What the caller may know of a line: a stranger's only as far as a payment to it depends on it. */
export function visibleLine(call: Call, line: SubscriberLine): SubscriberLine {
  if (call.isSignedIn && call.person.lines.includes(String(line.msisdn))) return line;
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
