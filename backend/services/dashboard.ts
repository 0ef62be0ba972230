import type { DashboardService } from '#/api/dashboardApi';
import { profileEntry } from '../lines';
import type { Implementation } from '../service';

export const dashboard: Implementation<DashboardService> = {
  TARVOGetProfileInfoBulk(call, { msisdn }) {
    const data = [msisdn].flat().map((number) => profileEntry(call, number));
    return { code: data.every((entry) => entry.data) ? 24231 : 24232, status: 1, data };
  },
};
