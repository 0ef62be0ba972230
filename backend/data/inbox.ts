import type { InboxMessage, SubscriberLine } from '#/api/dashboardApi';
import type { Call } from '../service';

const day = 24 * 60 * 60 * 1000;

/** What every line has been sent: how many days ago, the title, the text, and the number of its template. */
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

/** The inbox of a line, newest first; the newest two messages have not been read. */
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

/** All that the caller's lines have got. */
export const messagesOf = (call: Call) =>
  call.person.lines.flatMap((number) => inboxOf(call.ownLine(number)));
