import type { InboxMessage, SubscriberLine } from '#/api/dashboardApi';

const day = 24 * 60 * 60 * 1000;

/** What every line has been sent: how many days ago, the title, and the text. */
const sent: [daysAgo: number, title: string, message: string][] = [
  [1, 'Your data is renewed', 'Your monthly data is back at its full amount. Enjoy!'],
  [9, 'Thank you for your payment', 'We have received your payment. Your balance is up to date.'],
  [34, 'Welcome', 'Messages about this line will reach you here.'],
];

const inboxes = new WeakMap<SubscriberLine, InboxMessage[]>();

/** The inbox of a line, newest first; only the newest message has not been read. */
export function inboxOf(line: SubscriberLine): InboxMessage[] {
  const msisdn = String(line.msisdn);
  const inbox =
    inboxes.get(line) ??
    sent.map(([daysAgo, title, message], at) => ({
      id: `${msisdn}-${at}`,
      is_read: at === 0 ? 0 : 1,
      msisdn,
      message_detail: {
        id: `message-${at}`,
        title,
        message,
        created_at: new Date(Date.now() - daysAgo * day).toISOString(),
      },
    }));
  inboxes.set(line, inbox);
  return inbox;
}
