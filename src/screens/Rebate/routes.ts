import type { Area } from '#/utils/routeTable';

/** The government's data rebate. */
export const rebate = {
  routes: {
    Penjana: () => require('./DailyClaim').DailyClaim,
    PenjanaScreenRegister: () => require('./Offer').Offer,
    PenjanaScreenRegisterRebate: () => require('./Registration').Registration,
    PenjanaScreenRegisterTnc: () => require('./pages').Terms,
    PenjanaScreenLocation: () => require('./pages').Location,
    PenjanaScreenLocationWebView: () => require('./pages').Locations,
    PenjanaScreenDashBoard: () => require('./Dashboard').Dashboard,
    PenjanaRedeemHistory: () => require('./History').History,
  },
} satisfies Area;
