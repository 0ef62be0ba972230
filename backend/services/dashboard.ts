import type { DashboardService } from '#/api/dashboardApi';
import { news } from '../data/news';
import { profileEntry } from '../lines';
import type { Implementation } from '../service';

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

  TARVOSubProfileQuery: (call, { msisdn }) => ({
    code: 24171,
    status: 1,
    data: { status: true, data: call.ownLine(msisdn) },
  }),
};
