/*
 * Builds the inbox of a user from one fixed list of 22 messages that is the same for everybody;
 * only the ids depend on the person. Each message has an age in hours, which `notificationsFor`
 * turns into a date at the moment of the call, so the newest is two hours old whenever it is asked
 * for. The list is not sorted in code: its order decides the ids and which messages count as read.
 */
import type { AppNotification } from '#/api/notificationApi';
import type { Person } from '../records';

/**
 * Values of `notificationType`. Each tuple in `sent` names one of them as its second entry.
 */
const promotion = 1;
const news = 2;
const action = 3;
/**
 * In milliseconds, to match `Date.now()`.
 */
const hour = 60 * 60 * 1000;

/** Newest first. */
const sent: [hoursAgo: number, type: number, title: string, message: string][] = [
  [
    2,
    promotion,
    'Double data this weekend',
    'Buy any 10 GB add-on before Sunday midnight and we double it. No code needed.',
  ],
  [
    5,
    action,
    'Set up auto debit',
    'Never miss a due date again. Add a card once and your bill is paid on the day it is due.',
  ],
  [
    20,
    news,
    'Faster 5G in Penang',
    'We have switched on 120 new sites on the island. If your phone supports 5G, you are ready.',
  ],
  [
    27,
    promotion,
    '2 for 1 at Kopi Kita',
    'Show your reward at the counter and bring a friend. Valid at all 48 outlets until the end of the month.',
  ],
  [
    49,
    action,
    'Your bill is ready',
    'Your latest statement can now be viewed in the app. Pay it early and earn 50 ZUNO points.',
  ],
  [
    73,
    news,
    'Planned maintenance on Sunday',
    'Top-ups may take a little longer between 2 am and 4 am. Calls and data work as usual.',
  ],
  [
    98,
    promotion,
    'Stream all day for RM 3',
    'Videos without counting: the new Stream Pass gives you a full day on your favourite apps.',
  ],
  [
    121,
    action,
    'Is your e-mail address still right?',
    'We send receipts and codes to it. Take a moment to check your profile details.',
  ],
  [
    146,
    news,
    'New care centre in Johor Bahru',
    'Visit us on the ground floor of Komtar, every day from 10 am to 9 pm.',
  ],
  [
    170,
    promotion,
    'Roam in Thailand from RM 5 a day',
    'Switch roaming on before you leave, and your pass starts with the first megabyte.',
  ],
  [
    219,
    promotion,
    'New phones in Kestrel Market',
    'Pay over 12 months without interest. Free delivery within Peninsular Malaysia.',
  ],
  [
    267,
    news,
    'How to spot a fake message',
    'We never ask for your PIN or a code, by phone or by SMS. Read our three quick checks.',
  ],
  [
    315,
    action,
    'Points are about to expire',
    'Some of your ZUNO points end with this quarter. See which rewards they are good for.',
  ],
  [
    363,
    promotion,
    'Happy hour: 1 GB for RM 1',
    'Every Friday from 5 pm to 7 pm, in the add-on list of your line.',
  ],
  [
    411,
    news,
    'Our lines are greener',
    'Half of our sites now run on solar power. Thank you for being part of it.',
  ],
  [
    459,
    promotion,
    'Bring a friend',
    'Your friend gets RM 10 of credit and so do you. Share your code from the profile.',
  ],
  [
    531,
    action,
    'Protect your account',
    'Change your 6-digit PIN if anyone else may know it. It takes less than a minute.',
  ],
  [
    603,
    news,
    'The app speaks Indonesian',
    'Choose your language in the settings. Four are there now.',
  ],
  [675, promotion, 'School holiday data', '30 GB for the whole family to share, for 14 days.'],
  [
    747,
    news,
    'Number portability made simple',
    'Bring your number to us within one working day, right from the app.',
  ],
  [819, promotion, 'Raya season pass', 'Unlimited calls to all networks during the festive week.'],
  [891, action, 'Tell us how we did', 'Two questions about your last visit to a care centre.'],
];

/**
 * The position does two jobs. It completes the id, so user 1001 gets 1001-0 to 1001-21, and it
 * sets `seen`: positions 0 to 4 are unread, the other 17 are read. A message added at the top
 * moves the others down, which changes their ids and turns the fifth one into a read one. Each
 * call makes new objects with these start values, so a caller that marks a message as read must
 * keep the list it got and not ask for it again.
 */
export const notificationsFor = (person: Person): AppNotification[] =>
  sent.map(([hoursAgo, notificationType, title, message], at) => ({
    _id: `${person.id}-${at}`,
    title,
    message,
    notificationType,
    seen: at > 4,
    createdAt: new Date(Date.now() - hoursAgo * hour).toISOString(),
  }));
