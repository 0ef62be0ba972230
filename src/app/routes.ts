import { type Bar, stack, tabs } from './navigation/routeTable';

const bar = (shown: boolean, swipe: boolean): Bar => ({ shown, swipe });

/** The super app's own tabs: what a person sees first. */
const superAppTabs = tabs(
  {
    SuperMain: {
      label: 'Home',
      icon: 'home',
      content: stack({ HomeSuperApp: () => require('#/screens/SuperApp/Home/Home').Home }),
      first: bar(true, false),
    },
    Notification: {
      label: 'Notification',
      icon: 'bell',
      content: stack({
        SuperAppNotificationHome: () =>
          require('#/screens/SuperApp/Notifications/Notifications').Notifications,
      }),
      first: bar(true, false),
    },
    Profile: {
      label: 'Profile',
      icon: 'person',
      content: stack({
        ProfileSuperApp: () => require('#/screens/SuperApp/Profile/Profile').Profile,
      }),
      first: bar(true, false),
      above: bar(true, false),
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
        },
        { modal: true },
      ),
      hides: ['SelectList', 'VerifyAccount'],
    },
  },
  { look: 'selfCare', swipe: true },
);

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
  PaymentSecureSiteV2: () => require('#/screens/Payment/GatewayPage').GatewayPage,
  PIN: () => require('#/screens/Auth/Pin').Pin,
  NotificationDetails: () =>
    require('#/screens/SuperApp/Notifications/NotificationDetails').NotificationDetails,
  SuperAppLoading: () => require('./SuperAppLoading').SuperAppLoading,
  Auth: stack(
    {
      Landing: () => require('./IntroSlider').IntroSlider,
      SuperAppLoginScreen: () => require('#/screens/Auth/SignIn').SignIn,
      SuperAppLoginPasswordScreen: () => require('#/screens/Auth/PasswordStep').PasswordStep,
      SuperAppOTP: () => require('#/screens/Auth/Otp').Otp,
    },
    { initial: 'SuperAppLoginScreen' },
  ),
});
