import { type Area, rising, stack, type Tab, tabs } from '#/utils/routeTable';
import { addFavoriteScreen } from '../Line/routes';

/** The pages for a dealer's delivery addresses. */
const addresses = {
  ChangeDeliveryAddress: () => require('./Account/AddressBook').AddressBook,
  BEXADeliveryAddress: () => require('./Account/AddressList').AddressList,
  BEXAUserDeliveryAddress: () => require('./BexaDeliveryAddressForm').BexaDeliveryAddressForm,
};

/** The pages between the market's home and a paid order. Both the root stack and the home's tab have them. */
const buying = {
  BEXASearch: () => require('./BexaSearch').BexaSearch,
  BEXASearchResult: () => require('./BexaSearchResults').BexaSearchResults,
  BEXAProductDetail: () => require('./BexaProductDetail').BexaProductDetail,
  Favourite: () => require('./BexaFavourites').BexaFavourites,
  CartTransaction: () => require('./Cart/BexaCart').BexaCart,
  CheckoutTransaction: () => require('./Cart/BexaCheckout').BexaCheckout,
  ...addresses,
};

/** All pages of the home's tab except the home itself. */
const besides = {
  ...buying,
  SelectList: () => require('../Payment/SelectNumber').SelectNumber,
  AddFavorite: addFavoriteScreen,
};

const bexaMain = {
  label: 'Explore',
  icon: 'store',
  content: stack({ SuperAppBexaMarket: () => require('./Marketplace').MarketTab, ...besides }),
  hides: Object.keys(besides),
} satisfies Tab;

const orderTransaction = {
  label: 'Orders',
  icon: 'parcel',
  content: stack({
    OrderHistory: () => require('./Account/OrderHistory').OrderHistory,
    OrderDetail: () => require('./Account/OrderDetail').OrderDetail,
    TrackOrder: () => require('./Account/TrackOrder').TrackOrder,
  }),
  hides: ['OrderDetail', 'TrackOrder'],
} satisfies Tab;

const moreScreens = {
  Credit: () => require('./Account/Credit').Credit,
  Faq: () => require('./Account/bexaPages').BexaFaq,
  AboutBEXA: () => require('./Account/bexaPages').AboutBEXA,
  Notifications: () => require('./Account/bexaPages').BexaNotifications,
  Incentives: () => require('./Account/bexaPages').Incentives,
  Inventory: () => require('./Account/bexaPages').Inventory,
  ReportIssue: () => require('./Account/bexaPages').ReportIssue,
  Fenwa: () => require('./Account/bexaPages').Fenwa,
  ChangeDeliveryAddress: addresses.ChangeDeliveryAddress,
  BEXAUserDeliveryAddress: addresses.BEXAUserDeliveryAddress,
  SelectList: besides.SelectList,
};

const more = {
  label: 'More',
  icon: 'more',
  content: stack({ More: () => require('./Account/More').More, ...moreScreens }),
  hides: Object.keys(moreScreens),
} satisfies Tab;

/** The market for the operator's dealers and partners. */
export const bexaMarket = {
  routes: {
    SuperAppBexaMarket: tabs(
      { bexaMain, orderTransaction, more },
      { look: 'bexaMarket', swipe: true },
    ),
    BEXALogin: rising(() => require('./BexaLogin').BexaLogin),
    BEXAMarketplace: () => require('./Marketplace').Marketplace,
    ...buying,
  },
  development: __DEV__ && {
    BexaHistory: stack({
      TransactionHistory: () => require('./Account/bexaPages').TransactionHistory,
    }),
  },
} satisfies Area;
