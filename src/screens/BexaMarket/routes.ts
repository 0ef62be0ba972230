import { type Area, stack, type Tab, tabs } from '#/utils/routeTable';
import { AddFavorite } from '../Line/routes';

/** The way from the market's home to a paid order, in the root stack as well as in the home's tab. */
const buying = {
  BEXASearch: () => require('./Search').Search,
  BEXASearchResult: () => require('./SearchResults').SearchResults,
  BEXAProductDetail: () => require('./ProductDetail').ProductDetail,
  BEXAUserDeliveryAddress: () => require('./BexaDeliveryAddressForm').BexaDeliveryAddressForm,
};

/** What else the home's tab holds. */
const besides = {
  ...buying,
  SelectList: () => require('../Payment/SelectNumber').SelectNumber,
  AddFavorite,
};

const bexaMain: Tab = {
  label: 'Explore',
  icon: 'store',
  content: stack({ SuperAppBexaMarket: () => require('./Marketplace').MarketTab, ...besides }),
  hides: Object.keys(besides),
};

/** The market for the operator's dealers and partners. */
export const bexaMarket: Area = {
  routes: {
    SuperAppBexaMarket: tabs({ bexaMain }, { look: 'bexaMarket', swipe: true }),
    BEXALogin: () => require('./BexaLogin').BexaLogin,
    BEXAMarketplace: () => require('./Marketplace').Marketplace,
    ...buying,
  },
};
