import { stack, type Tab } from '#/utils/routeTable';
import { billScreens } from '../../Lifestyle/routes';

const GatewayPage = () => require('../../Payment/GatewayPage').GatewayPage;
const UserDeliveryAddress = () => require('../UserDeliveryAddress').UserDeliveryAddress;
const Hub = () => require('./Hub').Hub;

/** The pages that the member's hub opens. The tab bar is hidden on them. */
const own = {
  // The hub sends guests to the sign-in.
  KestrelMarketLogin: Hub,
  ...billScreens,
  KestrelMarketProfile: () => require('./marketPages').MarketProfile,
  PurchaseHistory: () => require('./PurchaseHistory').PurchaseHistory,
  WishListFavorites: () => require('./MarketFavourites').MarketFavourites,
  HelpScreen: () => require('./marketPages').Help,
  TrackingScreen: () => require('./marketPages').Tracking,
  ComplainList: () => require('./Complaints').Complaints,
  ComplainDetail: () => require('./Complaint').Complaint,
};

export const notification = {
  label: 'Notification',
  icon: 'bell',
  content: () => require('./marketPages').MarketNotifications,
} satisfies Tab;

export const wishList = {
  label: 'Favourite',
  icon: 'star',
  content: stack({
    WishListFavorites: () => require('./MarketFavourites').FavouritesTab,
    FeaturedProducts: () => require('../Lists/ProductLists').FeaturedProducts,
    RatingReview: () => require('../Lists/RatingReview').RatingReview,
  }),
  first: { shown: true, swipe: false },
  hides: ['FeaturedProducts', 'RatingReview'],
} satisfies Tab;

export const myKestrel = {
  label: 'Mine',
  icon: 'person',
  content: stack({
    MyKestrel: Hub,
    ...own,
    KestrelMarketDeliveryAddress: UserDeliveryAddress,
    BiltroGatePayment: GatewayPage,
  }),
  hides: Object.keys(own),
} satisfies Tab;
