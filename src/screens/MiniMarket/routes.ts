import { type Area, tabs } from '#/utils/routeTable';

const main = () => require('./MarketHome').MarketHome;

const marketTabs = tabs(
  {
    main: { label: 'Home', icon: 'home', content: main },
  },
  { look: 'kestrelMarket', swipe: true },
);

/** The mini market: its catalogue, cart, checkout and orders. */
export const miniMarket: Area = {
  routes: {
    SuperAppKestrelMarket: marketTabs,
    ProductDetail: () => require('./ProductDetail').ProductDetail,
    UserDeliveryAddress: () => require('./UserDeliveryAddress').UserDeliveryAddress,
    Search: () => require('./Lists/Search').Search,
    SuperAppKestrelMarketSearch: () => require('./Lists/Search').RememberedSearch,
    SearchResults: () => require('./Lists/SearchResults').SearchResults,
    ViewOption: () => require('./Lists/ViewOption').ViewOption,
  },
};
