import { type Area, tabs } from '#/utils/routeTable';
import { lineStack } from '../Line/routes';
import { topUpStack } from '../Payment/routes';

/** Self-care for the subscriber's own lines. */
const selfCareTabs = tabs(
  {
    Home: { label: 'Home', icon: 'home', content: () => require('./SelfCareHome').SelfCareHome },
    Line: {
      label: 'Line',
      icon: 'sim',
      content: lineStack,
      hides: [
        'AddLine',
        'lineDetails',
        'AddFavorite',
        'favouriteAccount',
        'AddNewPaymentMethod',
        'PaymentDetails',
        'VerifyAccount',
      ],
    },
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
  { look: 'selfCare', swipe: true, leadsHome: true },
);

export const selfCare = {
  routes: {
    SuperAppDashBoardScreen: selfCareTabs,
    Dashboard: () => require('./EarlierDashboard').EarlierDashboard,
    FreeData: () => require('./FreeData').FreeData,
    Prof: () => require('./EarlierProfile').EarlierProfile,
  },
} satisfies Area;
