import type { Area } from '#/utils/routeTable';

/** The market for the operator's dealers and partners. */
export const bexaMarket: Area = {
  routes: {
    BEXALogin: () => require('./BexaLogin').BexaLogin,
    BEXAUserDeliveryAddress: () => require('./BexaDeliveryAddressForm').BexaDeliveryAddressForm,
  },
};
