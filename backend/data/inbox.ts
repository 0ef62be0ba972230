import type { InboxMessage, SubscriberLine } from '#/api/dashboardApi';
import type { Call } from '../service';

const day = 24 * 60 * 60 * 1000;

/** The messages that every line has received. `template` is the number of the message's template. */
const sent: [daysAgo: number, title: string, message: string, template?: number][] = [
  [1, 'Your data is renewed', 'Your monthly data is back at its full amount. Enjoy!'],
  [
    3,
    'Your season pass ends soon',
    'Your season pass ends in three days.\n\nGet the next one in time, and what is left moves on with it.',
    8902,
  ],
  [
    6,
    'Your bill is ready',
    'Your bill of this month is ready. Please pay it within 14 days.',
    10203,
  ],
  [9, 'Thank you for your payment', 'We have received your payment. Your balance is up to date.'],
  ...Array.from({ length: 19 }, (_, at): [number, string, string] => [
    31 + at * 30,
    'Your data is renewed',
    'Your monthly data is back at its full amount. Enjoy!',
  ]),
  [620, 'Welcome', 'Messages about this line will reach you here.'],
];

const inboxes = new WeakMap<SubscriberLine, InboxMessage[]>();

/** Returns the inbox of a line, newest first. The newest two messages are unread. */
export function inboxOf(line: SubscriberLine): InboxMessage[] {
  const msisdn = String(line.msisdn);
  const inbox =
    inboxes.get(line) ??
    sent.map(([daysAgo, title, message, sms_id], at) => ({
      id: `${msisdn}-${at}`,
      is_read: at < 2 ? 0 : 1,
      msisdn,
      message_detail: {
        id: `message-${at}`,
        title,
        message,
        created_at: new Date(Date.now() - daysAgo * day).toISOString(),
        sms_id,
      },
    }));
  inboxes.set(line, inbox);
  return inbox;
}

/** Returns the messages of all the user's lines. */
export const messagesOf = (call: Call) =>
  call.person.lines.flatMap((number) => inboxOf(call.ownLine(number)));
