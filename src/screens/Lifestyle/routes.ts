/** Household bills and reloads at other providers, in the member's part of the mini market. */
export const billScreens = {
  LifeStyle: () => require('./LifestyleMenu').LifestyleMenu,
  Prepaid: () => require('./billers').Prepaid,
  Astro: () => require('./billers').Astro,
  Postpaid: () => require('./billers').Postpaid,
  DataPackage: () => require('./billers').DataPackage,
  Electricity: () => require('./billers').Electricity,
  Activity: () => require('./BillActivity').BillActivity,
  Account: () => require('./BillerAccounts').BillerAccounts,
  Internet: () => require('./billers').Internet,
  Council: () => require('./billers').Council,
  Water: () => require('./billers').Water,
  KestrelMarketCheckout: () => require('./BillCheckout').BillCheckout,
};
