/*
 * Builds the route table for the super app: the tabs, the screens beside them, and further stacks
 * for the profile and the search. One set of account screens is spread into several stacks, so the
 * same screen can be opened from different places. Screens are named by functions that load their
 * module on demand, and satisfies checks the table against Area without widening its type.
 */
import { type Area, stack, tabs } from '#/utils/routeTable';
import { identityScreens } from '../Auth/routes';
import { walletScreen } from '../Payment/routes';

/** The screens that the profile opens, in the tab's stack and in the stacks over the tabs. */
const accountScreens = {
  // The require stands inside the function, so the module is loaded when the function is called
  // and not when this table is imported. The path must stay a literal string, because the bundler
  // resolves it at build time. A screen added here appears in every stack that spreads this
  // object, but not in the tab's hides list, which names its screens one by one.
  ProfileDetailsSuperApp: () => require('./Profile/ProfileDetails').ProfileDetails,
  BusinessDealership: () => require('./Menus/BusinessDealership').BusinessDealership,
  SecuritySuperApp: () => require('./Menus/menus').Security,
  SuperAppSetting: () => require('./Menus/menus').Settings,
  SuperAppSupport: () => require('./Menus/menus').Support,
  SuperAppInviteFriend: () => require('./Menus/menus').InviteFriend,
  SuperAppLegalandPolicies: () => require('./Menus/menus').LegalAndPolicies,
  SuperAppDiagnostics: () => require('./Menus/menus').Diagnostics,
  ...identityScreens,
};

/**
 * A function, because the profile is needed twice: as the content of a tab and as a route beside
 * the tabs. Each call builds a separate stack from the same screens.
 */
const profile = () =>
  stack({ ProfileSuperApp: () => require('./Profile/Profile').Profile, ...accountScreens });

/** The tabs of the super app, which the user sees first. */
const superAppTabs = tabs(
  {
    SuperMain: {
      label: 'Home',
      icon: 'home',
      content: stack({
        HomeSuperApp: () => require('./Home/Home').Home,
        TopUpEwallet: walletScreen,
      }),
    },
    Activity: {
      label: 'Activity',
      icon: 'activity',
      content: stack({ SuperAppActivityHome: () => require('./Activity/Activity').Activity }),
    },
    Notification: {
      label: 'Notification',
      icon: 'bell',
      content: stack({
        SuperAppNotificationHome: () => require('./Notifications/Notifications').Notifications,
        SuperAppPromotions: () => require('./Notifications/Promotions').Promotions,
        SuperAppMessage: () => require('./Notifications/SampleMessage').SampleMessage,
      }),
    },
    Profile: {
      label: 'Profile',
      icon: 'person',
      content: profile(),
      hides: [
        'ProfileDetailsSuperApp',
        'ChangeEmailPassword',
        'SecuritySuperApp',
        'SuperAppSetting',
        'SuperAppSupport',
        'SuperAppInviteFriend',
        'SuperAppLegalandPolicies',
      ],
      above: { shown: true, swipe: false },
    },
  },
  { look: 'superApp', swipe: false },
);

/** The home screen of the whole app, the user's profile, the settings and the search. */
export const superApp = {
  routes: {
    SuperApp: superAppTabs,
    Maintenance: () => require('../Start/MaintenanceNotice').MaintenanceNotice,
    NotificationDetails: () => require('./Notifications/NotificationDetails').NotificationDetails,
    profile: profile(),
    profileDetails: stack(accountScreens),
    // The earlier settings menu opens AccountSetting, Preference and Language by these names, so a
    // new name must be changed there too.
    AccountSetting: () => require('./Settings/AccountSettings').AccountSettings,
    Preference: () => require('./Menus/menus').Preferences,
    Language: () => require('./Menus/Language').Language,
    VouchersSuperApp: () => require('./Vouchers').Vouchers,
    SearchSuperApp: () => require('./Search/Search').Search,
    // Profile screens that the user finds here open over the search, not in the profile's tab.
    search: stack({
      SuperAppAllSearch: () => require('./Search/AllSearch').AllSearch,
      ...accountScreens,
    }),
    SuperAppLoading: () => require('../Start/SuperAppLoading').SuperAppLoading,
  },
  development: __DEV__ && {
    HomeExtras: stack({ HomeWidgets: () => require('./Home/HomeWidgets').HomeWidgets }),
    // The account's settings before the profile had its own pages.
    EarlierSettings: stack({
      // __DEV__ is false in a release build. The whole development value is then false, and
      // neither this stack nor HomeExtras is part of the table.
      Setting: () => require('./Settings/Earlier/SettingsMenu').SettingsMenu,
      EditPersonalDetails: () =>
        require('./Settings/Earlier/PersonalDetailsForm').PersonalDetailsForm,
      EditBillingAddress: () => require('./Settings/Earlier/BillingAddressForm').BillingAddressForm,
      // The earlier settings menu has ChangePassword and About among its entries, so these keys
      // must match the names there.
      ChangePassword: () => require('./Settings/Earlier/PasswordForm').PasswordForm,
      About: () => require('../Information/About').About,
      Faq: () => require('../Information/informationPages').Faq,
    }),
  },
} satisfies Area;
