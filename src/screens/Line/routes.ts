/*
 * Maps the route names of the Line tab and of a line's account to their screens. Each screen is a
 * function with its `require` inside, so importing this table doesn't load the screens, and a
 * module loads when its function is first called. `stack` groups routes that belong together, and
 * some screens stand in more than one group.
 */
import { type Area, stack } from '#/utils/routeTable';

/**
 * Used in the tab and again in `line`, so both places open the same form.
 */
export const addFavoriteScreen = () => require('./Management/AddFavorite').AddFavorite;
const addOnDataHistory = () => require('../Plans/Data/AddOnHistory').AddOnHistory;

/** The tab in which the user manages lines and numbers. */
export const lineStack = stack({
  // The keys are the names that screens pass to `router.open`, such as 'favouriteAccount' in
  // `Favourites`. A key can't be renamed without changing those calls.
  LineManagement: () => require('./Management/LineManagement').LineManagement,
  AddLine: () => require('./Samples/sampleLines').AddLine,
  lineDetails: () => require('./Samples/sampleLines').LineDetails,
  AddFavorite: stack({ AddFavorite: addFavoriteScreen }),
  favouriteAccount: stack({
    favouriteAccount: () => require('./Management/FavouriteAccount').FavouriteAccount,
    addOnDataHistory,
    // `FavouriteLine` opens this route or the next one, depending on whether there is a
    // subscription.
    ManageDataSubscription: () => require('../Plans/Data/ManageSubscription').ManageSubscription,
    DataSubscription: () => require('../Plans/Data/Subscriptions').Subscriptions,
  }),
  AddNewPaymentMethod: () => require('./Samples/sampleLines').AddNewPaymentMethod,
  PaymentDetails: () => require('./Samples/sampleLines').PaymentDetails,
  VerifyAccount: () => require('../Auth/VerifyAccount').VerifyAccount,
  AddFnF: stack({ AddFnF: () => require('./Management/AddFnF').AddFnF }),
});

/** The account of a line, with auto debit and the change of plan. */
export const line = {
  routes: {
    AddFavorite: addFavoriteScreen,
    AutoDebitTermCondition: () => require('./AutoDebit/AutoDebitTerms').AutoDebitTerms,
    lineAccount: stack({
      lineAccount: () => require('./LineAccount').LineAccount,
      AutoDebit: () => require('./AutoDebit/AutoDebit').AutoDebit,
      addOnDataHistory,
      UpgradeDowngradePlanSelect: () => require('#/screens/Plans/Change/ChoosePlan').ChoosePlan,
      UpgradeDowngradePlan: () => require('#/screens/Plans/Change/ChangePlan').ChangePlan,
      UpgradeDowngradePlanTotalPayment: () => require('#/screens/Plans/Change/PlanTotal').PlanTotal,
      DowngradeToPrepaidTotalPayment: () => require('#/screens/Plans/Change/ToPrepaid').ToPrepaid,
    }),
  },
} satisfies Area;
