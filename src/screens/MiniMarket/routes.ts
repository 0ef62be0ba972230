import { type Area, stack, tabs } from '#/utils/routeTable';
import { shoppingCart } from './Cart/routes';
import { myKestrel, notification, wishList } from './Member/routes';

const main = () => require('./MarketHome').MarketHome;

const kestrelMarketTabs = tabs(
  {
    main: { label: 'Home', icon: 'home', content: main },
    notification,
    wishList,
    shoppingCart,
    myKestrel,
  },
  { look: 'kestrelMarket', swipe: true },
);

/** The mini market: its catalogue, cart, checkout and orders. */
export const miniMarket = {
  routes: {
    SuperAppKestrelMarket: kestrelMarketTabs,
    MiniMarket: () => require('./MarketHome').MiniMarket,
    Chat: () => require('./Chat').Chat,
    ChatList: () => require('./ChatList').ChatList,
    ProductDetail: () => require('./ProductDetail').ProductDetail,
    UserDeliveryAddress: () => require('./UserDeliveryAddress').UserDeliveryAddress,
    Search: () => require('./Lists/MarketSearch').MarketSearch,
    SuperAppKestrelMarketSearch: () => require('./Lists/MarketSearch').RememberedSearch,
    SearchResults: () => require('./Lists/SearchResults').SearchResults,
    Categories: () => require('./Lists/Categories').Categories,
    FeaturedCategories: () => require('./Lists/Categories').FeaturedCategories,
    AllCategories: () => require('./Lists/AllCategories').AllCategories,
    FeaturedProducts: () => require('./Lists/ProductLists').FeaturedProducts,
    FreeProducts: () => require('./Lists/ProductLists').FreeProducts,
    Services: () => require('./Lists/ProductLists').Services,
    MerchantScreen: () => require('./Lists/MerchantScreen').MerchantScreen,
    MerchantDetailScreen: () => require('./Lists/MerchantDetail').MerchantDetail,
    RatingReview: () => require('./Lists/RatingReview').RatingReview,
    myStuff: () => require('./Lists/MyStuff').MyStuff,
    ViewOption: () => require('./Lists/ViewOption').ViewOption,
  },
  development: __DEV__ && {
    FlashSale: stack({
      ItemOnSale: () => require('./Lists/ItemOnSale').ItemOnSale,
      ProductRating: () => require('./Lists/ProductRating').ProductRating,
      FeaturedProducts: () => require('./Lists/ProductLists').FeaturedProducts,
      RatingReview: () => require('./Lists/RatingReview').RatingReview,
    }),
  },
} satisfies Area;
