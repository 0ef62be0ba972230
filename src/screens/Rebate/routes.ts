import type { Area } from '#/utils/routeTable';

/** The government's data rebate. */
export const rebate = {
  routes: {
    Penjana: () => require('./DailyClaim').DailyClaim,
    PenjanaScreenRegister: () => require('./RebateOffer').RebateOffer,
    PenjanaScreenRegisterRebate: () => require('./RebateRegistration').RebateRegistration,
    PenjanaScreenRegisterTnc: () => require('./rebatePages').Terms,
    PenjanaScreenLocation: () => require('./rebatePages').Location,
    PenjanaScreenLocationWebView: () => require('./rebatePages').Locations,
    PenjanaScreenDashBoard: () => require('./RebateDashboard').RebateDashboard,
    PenjanaRedeemHistory: () => require('./RebateHistory').RebateHistory,
  },
} satisfies Area;
