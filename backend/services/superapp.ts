import type { SuperAppService } from '#/api/superAppApi';
import { profileEntry, visibleLine } from '../lines';
import type { Implementation } from '../service';

const tiles = [
  { icon: 'tile-mobile.svg', title: 'Orvia Mobile', route: 'SuperAppDashBoardScreen' },
  { icon: 'tile-market.svg', title: 'Kestrel Market', route: 'SuperAppKestrelMarket' },
  { icon: 'tile-zuno.svg', title: 'ZUNO', route: 'ZunoHome' },
  { icon: 'tile-bexa.svg', title: 'BEXA', route: 'SuperAppBexaMarket' },
  { icon: 'tile-finance.svg', title: 'Finance', route: 'SuperAppFinance' },
];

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
};
