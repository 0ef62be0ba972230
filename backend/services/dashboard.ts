/*
 * Answers the calls of the dashboard: short profiles, news, the inbox and the lucky draw. Inbox
 * calls reach messages through call.ownLine or messagesOf, which keeps them to the lines of the
 * signed-in person. Marking and deleting change the stored messages directly, so the next
 * getInboxMessage shows the result. The draw remembers its players in a set of this module.
 */
import { randomInt } from 'node:crypto';

import type { DashboardService } from '#/api/dashboardApi';
import { inboxOf, messagesOf } from '../data/inbox';
import { rewardMerchants, newVoucher } from '../data/merchants';
import { findNews, newsOf, newsOfTheDay } from '../data/news';
import { profileEntry } from '../lines/lines';
import { paginate } from '../lists';
import type { Person } from '../records';
import { vouchersOf } from '../sales/vouchers';
import type { Implementation } from '../service';

const campaign = {
  id: 'draw-1',
  media: {
    first_image: { image: 'lucky-draw-1.webp' },
    second_image: { image: 'lucky-draw-2.webp' },
    third_image: { image: 'lucky-draw-3.webp' },
  },
};
/** The users who have played the lucky draw. */
const drawn = new WeakSet<Person>();

export const dashboardService: Implementation<DashboardService> = {
  /** A short profile, without the data subscription: that stands only in the details of a line. */
  TARVOGetProfileInfo(call, { msisdn }) {
    const data = profileEntry(call, msisdn);
    // isSignedIn is tested first, so the person is not read for a call without a session.
    const isFromGateway = call.isSignedIn && call.person.lineForm === 'list';
    if (data.data && isFromGateway) return { code: 24020, data };
    return { message: data.data ? 8030 : 8031, data };
  },

  // The same news goes out in two shapes: directly in data if the request has a query, otherwise
  // as docs inside results.
  getAllNewsPromotion: (_, request) =>
    request?.query
      ? { code: 16001, status: true, data: newsOfTheDay() }
      : { message: 8821, results: { docs: newsOfTheDay() } },

  NewsPromotionSpecific(_, { id }) {
    const data = findNews(id);
    return data ? { code: 16003, status: 1, data } : { code: 16004, status: 0 };
  },

  NewsPromotion(_, { promotion_news_category_id, page, limit }) {
    const { docs, totalPages } = paginate(newsOf(promotion_news_category_id), page, limit);
    // A page after the last one gets the same answer as a category without news.
    if (!docs.length) return { code: 16002, status: 0 };
    const meta = { current_page: page, last_page: totalPages };
    return { code: 16001, status: 1, data: docs, meta };
  },

  getInboxMessage(call, { msisdn, msisdn_message_status, page, limit }) {
    const { docs, totalPages } = paginate(inboxOf(call.ownLine(msisdn)), page, limit);
    // The counters cover whole inboxes, not just the page: ten messages with three unread give 7
    // read and 3 unread. One number of somebody else makes the whole call fail.
    const counters = msisdn_message_status.map((number) => {
      const unread = inboxOf(call.ownLine(number)).filter((message) => !message.is_read).length;
      const read = inboxOf(call.ownLine(number)).length - unread;
      return { msisdn: number, read_counter: read, unread_counter: unread };
    });
    return {
      code: 9001,
      status: 1,
      data: docs,
      meta: { current_page: page, last_page: totalPages },
      msisdn_message_status: counters,
    };
  },

  showInboxMessage(call, { id }) {
    // A message has two ids. This search and InboxMessageMarkAsReadSpecific use the one in
    // message_detail, while InboxMessageMarkAsRead and InboxMessageDelete use the outer one.
    const found = messagesOf(call).find(({ message_detail }) => message_detail.id === id);
    return found
      ? { code: 9004, status: 1, data: found.message_detail }
      : { code: 9005, status: 0, message: 'This message is no longer there.' };
  },

  InboxMessageMarkAsReadSpecific(call, { msisdn, message_id }) {
    const inbox = inboxOf(call.ownLine(msisdn));
    const found = inbox.find(({ message_detail }) => message_detail.id === message_id);
    if (!found) return { code: 9007, status: 0 };
    found.is_read = 1;
    return { code: 9006, status: 1 };
  },

  InboxMessageMarkAsRead(call, { ids }) {
    // Only the person's own messages are gone through, so unknown or foreign ids are passed over
    // and the answer is still a success.
    for (const message of messagesOf(call)) if (ids.includes(message.id)) message.is_read = 1;
    return { code: 9006, status: 1 };
  },

  InboxMessageMarkAllAsRead(call, { msisdn }) {
    for (const message of inboxOf(call.ownLine(msisdn))) message.is_read = 1;
    return { code: 9008, status: 1 };
  },

  InboxMessageDelete(call, { ids }) {
    for (const number of call.person.lines) {
      const inbox = inboxOf(call.ownLine(number));
      // The array is emptied and refilled in place, because a new array would leave the stored
      // inbox unchanged. The filter runs before splice removes anything: deleting b from a, b, c
      // leaves a, c.
      inbox.splice(0, inbox.length, ...inbox.filter(({ id }) => !ids.includes(id)));
    }
    return { code: 9018, status: 1 };
  },

  // Showing the draw does not use it up; only redeemPopUpLuckyDraw adds the person to the set.
  getPopUpLuckyDraw: (call) =>
    drawn.has(call.person)
      ? { code: 3030, status: false }
      : { code: 3029, status: true, data: [campaign] },

  redeemPopUpLuckyDraw(call) {
    if (drawn.has(call.person)) return { code: 3035, status: false };
    // The person is added before the result is known, so a loss uses up the draw as well. The set
    // holds the person object in memory, so it starts empty when the backend restarts.
    drawn.add(call.person);
    // randomInt(2) gives 0 or 1, so half of the draws win. The prize goes to the front of the
    // person's vouchers.
    const isWon = randomInt(2) === 1;
    if (isWon) vouchersOf(call.person).unshift(newVoucher(rewardMerchants.tarvo, '1 GB of data'));
    return isWon
      ? {
          code: 3034,
          status: true,
          message: 'You have won',
          data: { data: { reward: '1 GB data' } },
        }
      : {
          code: 3036,
          status: true,
          message: 'No prize this time',
          data: 'Every draw is a new chance. Come back for the next one!',
        };
  },

  // The full line is returned here, unlike the short profile of TARVOGetProfileInfo.
  TARVOSubProfileQuery: (call, { msisdn }) => ({
    code: 24171,
    status: 1,
    data: { status: true, data: call.ownLine(msisdn) },
  }),
};
