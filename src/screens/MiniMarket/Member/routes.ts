import { stack, type Tab } from '#/utils/routeTable';
import { billScreens } from '../../Lifestyle/routes';

const GatewayPage = () => require('../../Payment/GatewayPage').GatewayPage;
const UserDeliveryAddress = () => require('../UserDeliveryAddress').UserDeliveryAddress;
const Hub = () => require('./Hub').Hub;

/** What the member's hub leads to; it takes the whole screen. */
const own = {
  // Guests are led on to the sign-in there.
  KestrelMarketLogin: Hub,
  ...billScreens,
  KestrelMarketProfile: () => require('./pages').Profile,
  PurchaseHistory: () => require('./PurchaseHistory').PurchaseHistory,
  WishListFavorites: () => require('./Favourites').Favourites,
  HelpScreen: () => require('./pages').Help,
  TrackingScreen: () => require('./pages').Tracking,
  ComplainList: () => require('./Complaints').Complaints,
  ComplainDetail: () => require('./Complaint').Complaint,
};

export const notification = {
  label: 'Notification',
  icon: 'bell',
  content: () => require('./pages').Notifications,
} satisfies Tab;

export const wishList = {
  label: 'Favourite',
  icon: 'star',
  content: stack({
    WishListFavorites: () => require('./Favourites').FavouritesTab,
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
