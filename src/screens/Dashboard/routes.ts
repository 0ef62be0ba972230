import { type Area, tabs } from '#/utils/routeTable';
import { topUpStack } from '../Payment/routes';

/** Self-care for the subscriber's own lines. */
const selfCareTabs = tabs(
  {
    Home: { label: 'Home', icon: 'home', content: () => require('./SelfCareHome').SelfCareHome },
    TopUp: {
      label: 'Top-up',
      icon: 'bill',
      content: topUpStack,
      hides: [
        'History',
        'PayBill',
        'PayBillHistory',
        'SeasonPassHistory',
        'TransferHistory',
        'SelectPackageScreen',
        'SelectList',
        'VerifyAccount',
        'AddFavorite',
        'TopUpSoftpin',
        'CampaignTermsConditions',
      ],
    },
    Inbox: {
      label: 'More',
      icon: 'more',
      content: () => require('../SuperApp/Menus/ServicesMenu').ServicesMenu,
    },
  },
  { look: 'selfCare', swipe: true },
);

export const selfCare: Area = {
  routes: {
    SuperAppDashBoardScreen: selfCareTabs,
    Dashboard: () => require('./EarlierDashboard').EarlierDashboard,
    FreeData: () => require('./FreeData').FreeData,
    Prof: () => require('./EarlierProfile').EarlierProfile,
  },
};
