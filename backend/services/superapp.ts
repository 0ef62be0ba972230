import type { SuperAppService } from '#/api/superAppApi';
import { activityPage } from '../data/activity';
import { rewards, tiles } from '../data/home';
import { profileEntry, visibleLine } from '../lines';
import type { Implementation } from '../service';

export const superapp: Implementation<SuperAppService> = {
  TARVOGetProfileInfoBulk(call, msisdn) {
    const data = profileEntry(call, msisdn);
    return { message: data.data ? 8030 : 8031, data };
  },

  getSubscriberProfile(call, { msisdn }) {
    const line = call.person && call.state.lines.get(String(msisdn));
    return line ? { message: 8030, data: { data: visibleLine(call, line) } } : { message: 8031 };
  },

  getMsisdnByNRIC(call) {
    const { lines } = call.person;
    return { message: 8019, data: { status: 1, data: lines.map((msisdn) => ({ msisdn })) } };
  },

  getAllBAPages: () => ({ message: 8272, results: { docs: tiles } }),
  getZunoList: () => ({ message: 8720, list: { docs: rewards } }),

  getActivityList: (call, request) => ({ message: 9056, data: activityPage(call, request) }),
};
