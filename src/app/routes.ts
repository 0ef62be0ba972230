import { stack, tabs } from './navigation/routeTable';

/** What the profile leads to, in the tab's stack and in those that open it over the tabs. */
const accountScreens = {
  ProfileDetailsSuperApp: () => require('#/screens/SuperApp/Profile/ProfileDetails').ProfileDetails,
  BusinessDealership: () => require('#/screens/SuperApp/Menus/menus').BusinessDealership,
  SecuritySuperApp: () => require('#/screens/SuperApp/Menus/menus').Security,
  SuperAppSetting: () => require('#/screens/SuperApp/Menus/menus').Settings,
  SuperAppSupport: () => require('#/screens/SuperApp/Menus/menus').Support,
  SuperAppInviteFriend: () => require('#/screens/SuperApp/Menus/menus').InviteFriend,
  SuperAppLegalandPolicies: () => require('#/screens/SuperApp/Menus/menus').LegalAndPolicies,
  SuperAppDiagnostics: () => require('#/screens/SuperApp/Menus/menus').Diagnostics,
  ChangeEmailPassword: () => require('#/screens/Auth/IdentityPassword').IdentityPassword,
  editNumberVerification: () => require('#/screens/Auth/IdentityCode').IdentityCode,
  newNumberVerification: () => require('#/screens/Auth/ConfirmChange').ConfirmChange,
  ChangeEmailAddress: () => require('#/screens/Auth/NewEmail').NewEmail,
};

const profile = () =>
  stack({
    ProfileSuperApp: () => require('#/screens/SuperApp/Profile/Profile').Profile,
    ...accountScreens,
  });

/** The super app's own tabs: what a person sees first. */
const superAppTabs = tabs(
  {
    SuperMain: {
      label: 'Home',
      icon: 'home',
      content: stack({ HomeSuperApp: () => require('#/screens/SuperApp/Home/Home').Home }),
    },
    Activity: {
      label: 'Activity',
      icon: 'activity',
      content: stack({
        SuperAppActivityHome: () => require('#/screens/SuperApp/Activity/Activity').Activity,
      }),
    },
    Notification: {
      label: 'Notification',
      icon: 'bell',
      content: stack({
        SuperAppNotificationHome: () =>
          require('#/screens/SuperApp/Notifications/Notifications').Notifications,
        SuperAppPromotions: () => require('#/screens/SuperApp/Notifications/Promotions').Promotions,
        SuperAppMessage: () => require('#/screens/SuperApp/Notifications/Message').Message,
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

/** Self-care for the subscriber's own lines. */
const selfCareTabs = tabs(
  {
    Home: {
      label: 'Home',
      icon: 'home',
      content: () => require('#/screens/Dashboard/SelfCareHome').SelfCareHome,
    },
    TopUp: {
      label: 'Top-up',
      icon: 'bill',
      content: stack(
        {
          PayBillMain: () => require('#/screens/Payment/TopUpHub').TopUpHub,
          SelectList: () => require('#/screens/Payment/SelectNumber').SelectNumber,
          VerifyAccount: () => require('#/screens/Auth/VerifyAccount').VerifyAccount,
          CampaignTermsConditions: () => require('#/screens/Payment/CampaignTerms').CampaignTerms,
        },
        { modal: true },
      ),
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
      content: () => require('#/screens/SuperApp/Menus/ServicesMenu').ServicesMenu,
    },
  },
  { look: 'selfCare', swipe: true },
);

/**
 * The sign-in of the first generation. Nothing leads there any more; in a development build the link
 * `/test/<route>` does.
 */
export const earlierSignIn = stack({
  Login: () => require('#/screens/Auth/Earlier/EarlierSignIn').EarlierSignIn,
  LoginAuth: () => require('#/screens/Auth/Earlier/EarlierSignIn').EarlierSignIn,
  AuthenticatorScreen: () => require('./EarlierStart').EarlierStart,
  AccountSignUpForm: () => require('#/screens/Auth/Earlier/EarlierSignUp').EarlierSignUp,
  Onboarding: () => require('#/screens/Auth/Earlier/Onboarding').Onboarding,
  OnboardingAuth: () => require('#/screens/Auth/Earlier/OnboardingAuth').OnboardingAuth,
  RequestTACVia: () => require('#/screens/Auth/Earlier/RequestTacVia').RequestTacVia,
  SetProfileDetail: () => require('#/screens/Auth/Earlier/mockups').SetProfileDetail,
  EmailVerificationNotice: () => require('#/screens/Auth/Earlier/mockups').EmailVerificationNotice,
  EmailOtpVerification: () => require('#/screens/Auth/Earlier/mockups').EmailOtpVerification,
});

/** The account's settings before the profile had its own pages; also for a development build only. */
const earlierSettings = stack({
  Setting: () => require('#/screens/SuperApp/Settings/Earlier/SettingsMenu').SettingsMenu,
  EditPersonalDetails: () =>
    require('#/screens/SuperApp/Settings/Earlier/PersonalDetailsForm').PersonalDetailsForm,
  EditBillingAddress: () =>
    require('#/screens/SuperApp/Settings/Earlier/BillingAddressForm').BillingAddressForm,
  ChangePassword: () => require('#/screens/SuperApp/Settings/Earlier/PasswordForm').PasswordForm,
});

/**
 * Every screen of the app by its route name, in the order in which names are looked for. A screen's
 * module is loaded when it is first opened.
 */
export const routes = stack({
  SuperApp: superAppTabs,
  SuperAppDashBoardScreen: selfCareTabs,
  VerifyTAC: () => require('#/screens/Auth/VerifyTac').VerifyTac,
  SelectList: () => require('#/screens/Payment/SelectNumber').SelectNumber,
  lineAccount: stack({
    lineAccount: () => require('#/screens/Line/LineAccount').LineAccount,
  }),
  Dashboard: () => require('#/screens/Dashboard/EarlierDashboard').EarlierDashboard,
  FreeData: () => require('#/screens/Dashboard/FreeData').FreeData,
  Prof: () => require('#/screens/Dashboard/EarlierProfile').EarlierProfile,
  PaymentSecureSiteV2: () => require('#/screens/Payment/GatewayPage').GatewayPage,
  PIN: () => require('#/screens/Auth/Pin').Pin,
  Maintenance: () => require('./MaintenanceNotice').MaintenanceNotice,
  SelectPhoneContact: () => require('#/screens/Contacts/PhoneContacts').PhoneContacts,
  NotificationDetails: () =>
    require('#/screens/SuperApp/Notifications/NotificationDetails').NotificationDetails,
  ChangePIN: () => require('#/screens/Auth/ChangePin').ChangePin,
  ResetPassword: () => require('#/screens/Auth/ChangePassword').ChangePassword,
  AddNewNumber: () => require('#/screens/Auth/NewNumber').NewNumber,
  newNumberVerification: accountScreens.newNumberVerification,
  SignUpSuperApp: () => require('#/screens/Auth/SignUp').SignUp,
  profile: profile(),
  profileDetails: stack(accountScreens),
  AccountSetting: () => require('#/screens/SuperApp/Settings/AccountSettings').AccountSettings,
  Preference: () => require('#/screens/SuperApp/Menus/menus').Preferences,
  Language: () => require('#/screens/SuperApp/Menus/Language').Language,
  VouchersSuperApp: () => require('#/screens/SuperApp/Vouchers').Vouchers,
  SearchSuperApp: () => require('#/screens/SuperApp/Search/Search').Search,
  SuperAppAllSearch: () => require('#/screens/SuperApp/Search/AllSearch').AllSearch,
  SuperAppLoading: () => require('./SuperAppLoading').SuperAppLoading,
  Auth: stack(
    {
      Landing: () => require('./IntroSlider').IntroSlider,
      SuperAppLoginScreen: () => require('#/screens/Auth/SignIn').SignIn,
      SuperAppLoginPasswordScreen: () => require('#/screens/Auth/PasswordStep').PasswordStep,
      SuperAppOTP: () => require('#/screens/Auth/Otp').Otp,
      SignUpSetPassword: () => require('#/screens/Auth/SignUpPassword').SignUpPassword,
      ForgotPassword: () => require('#/screens/Auth/ResetCode').ResetCode,
      ResetPasswordOtp: () => require('#/screens/Auth/ResetCode').ResetCode,
      SignUpOtp: () => require('#/screens/Auth/SignUpOtp').SignUpOtp,
      ForgotPasswordReset: () => require('#/screens/Auth/NewPassword').NewPassword,
    },
    { initial: 'SuperAppLoginScreen' },
  ),
  SuperAppLoginStack: stack({
    SuperAppLoginStackLogin: () => require('#/screens/Auth/SignIn').SignIn,
  }),
  WEXO: stack({
    UserGetUser: () => require('#/screens/Auth/Wexo').Wexo,
    UserGetUserVerification: () => require('#/screens/Auth/Wexo').Wexo,
  }),
  RegistrationSelfcare: () =>
    require('#/screens/Auth/Earlier/SelfcareRegistration').SelfcareRegistration,
  ...(__DEV__ ? { EarlierSignIn: earlierSignIn, EarlierSettings: earlierSettings } : {}),
});
