import { type Area, stack } from '#/utils/routeTable';
import { addFavoriteScreen } from '../Line/routes';

const SelectList = () => require('./SelectNumber').SelectNumber;
const VerifyAccount = () => require('../Auth/VerifyAccount').VerifyAccount;
export const walletScreen = () => require('./Wallet/TopUpWallet').TopUpWallet;

/** The tab in which lines are paid for. */
export const topUpStack = stack(
  {
    PayBillMain: () => require('./TopUpHub').TopUpHub,
    SelectList,
    SelectPackageScreen: () => require('./SeasonPass/SelectPackage').SelectPackage,
    VerifyAccount,
    AddFavorite: addFavoriteScreen,
    TopUpSoftpin: () => require('./Softpin/TopUpSoftpin').TopUpSoftpin,
    CampaignTermsConditions: () => require('./CampaignTerms').CampaignTerms,
    PayBillHistory: () => require('./History/PayBillHistory').PayBillHistory,
    SeasonPassHistory: () => require('./History/SeasonPassHistory').SeasonPassHistory,
    TransferHistory: () => require('./History/TransferHistory').TransferHistory,
    History: () => require('./History/sampleHistories').SampleHistory,
    PayBill: () => require('./History/sampleHistories').PayBillRewardPage,
  },
  { modal: true },
);

/** What people without a line can do. */
const withoutLineStack = stack({
  NontarvomobileSub: () => require('./Guest/GuestServices').GuestServices,
  SuperAppTopUpMobile: () => require('./Guest/GuestTopUp').GuestTopUp,
  MiscellaneousSuperapp: () => require('../SuperApp/Menus/ServicesMenu').ServicesPage,
});

/** Bills, top-ups, passes, the e-wallet, and the page on which a payment is made. */
export const payment = {
  routes: {
    SelectList,
    VerifyAccount,
    SelectPhoneContact: () => require('../Contacts/PhoneContacts').PhoneContacts,
    PaymentSecureSiteV2: () => require('./GatewayPage').GatewayPage,
    PaymentSecureSite: () => require('./GatewayPage').EarlierGatewayPage,
    Softpin: () => require('./Softpin/Softpin').Softpin,
    SoftpinDetail: () => require('./Softpin/SoftpinDetail').SoftpinDetail,
    RedeemSoftpin: () => require('./Softpin/RedeemSoftpin').RedeemSoftpin,
    ShareSoftpin: () => require('./Softpin/ShareSoftpin').ShareSoftpin,
    SavedCards: () => require('./Wallet/SavedCards').SavedCards,
    TopUpWallet: walletScreen,
    TopUpEwallet: walletScreen,
    SuperAppStacktarvoMobile: withoutLineStack,
    NonTarvoTopupPayment: () => require('./Guest/GuestPayment').GuestPayment,
  },
  development: __DEV__ && {
    SoftpinAction: stack({
      SoftpinAction: () => require('./Softpin/SoftpinAction').SoftpinAction,
      RedeemSoftpinPhysical: () => require('./Softpin/SoftpinAction').RedeemSoftpinPhysical,
    }),
    TransactionDetail: stack({
      TransactionDetail: () => require('./Guest/TransactionDetail').TransactionDetail,
    }),
  },
} satisfies Area;
