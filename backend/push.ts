import type { PushPayload } from '#/platform/push';
import { Refused } from './refused';
import type { Call } from './service';

/** `GET /push/<device>` returns the waiting messages of a device and removes them. */
export function fetchMessages({ state }: Call, device: string): PushPayload[] {
  return state.devices.get(device)?.messages.splice(0) ?? [];
}

/** `POST /push` with {to, title, body, id, dl} sends a message to the mobile number `to`. */
export function sendMessage({ state }: Call, request: PushPayload & { to?: string }) {
  const { to, ...message } = request ?? {};
  const devices = [...state.devices.values()].filter(
    ({ person }) => person && person.user.MSISDN === String(to),
  );
  if (!devices.length) throw new Refused(404, `Nobody with the number ${to} has signed in.`);
  for (const { messages } of devices) messages.push(message);
  return { sent: devices.length };
}
