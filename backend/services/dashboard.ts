import { randomInt } from 'node:crypto';

import type { DashboardService } from '#/api/dashboardApi';
import { inboxOf } from '../data/inbox';
import { merchants, newVoucher } from '../data/merchants';
import { news } from '../data/news';
import { profileEntry } from '../lines';
import { pageOf } from '../lists';
import type { Implementation } from '../service';
import type { Person } from '../state';
import { vouchersOf } from '../vouchers';

const campaign = {
  id: 'draw-1',
  media: {
    first_image: { image: 'lucky-draw-1.webp' },
    second_image: { image: 'lucky-draw-2.webp' },
    third_image: { image: 'lucky-draw-3.webp' },
  },
};
/** Who has played it. */
const drawn = new WeakSet<Person>();

export const dashboard: Implementation<DashboardService> = {
  TARVOGetProfileInfo(call, { msisdn }) {
    const data = profileEntry(call, msisdn);
    return { message: data.data ? 8030 : 8031, data };
  },

  TARVOGetProfileInfoBulk(call, { msisdn }) {
    const data = [msisdn].flat().map((number) => profileEntry(call, number));
    return { code: data.every((entry) => entry.data) ? 24231 : 24232, status: 1, data };
  },

  getAllNewsPromotion: () => ({ message: 8821, results: { docs: news() } }),

  getInboxMessage(call, { msisdn, msisdn_message_status, page, limit }) {
    const { docs, totalPages } = pageOf(inboxOf(call.ownLine(msisdn)), page, limit);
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

  getPopUpLuckyDraw: (call) =>
    drawn.has(call.person)
      ? { code: 3030, status: false }
      : { code: 3029, status: true, data: [campaign] },

  redeemPopUpLuckyDraw(call) {
    if (drawn.has(call.person)) return { code: 3035, status: false };
    drawn.add(call.person);
    const isWon = randomInt(2) === 1;
    if (isWon) vouchersOf(call.person).unshift(newVoucher(merchants.tarvo, '1 GB of data'));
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

  TARVOSubProfileQuery: (call, { msisdn }) => ({
    code: 24171,
    status: 1,
    data: { status: true, data: call.ownLine(msisdn) },
  }),
};
