import { type Area, stack } from '#/utils/routeTable';

/** The steps that change the account's number or e-mail address. The profile's stack has these routes, too. */
export const identityScreens = {
  ChangeEmailPassword: () => require('./IdentityPassword').IdentityPassword,
  editNumberVerification: () => require('./IdentityCode').IdentityCode,
  newNumberVerification: () => require('./ConfirmChange').ConfirmChange,
  ChangeEmailAddress: () => require('./NewEmail').NewEmail,
};

/** Sign-in, sign-up, codes, passwords and the PIN. */
export const auth = {
  routes: {
    VerifyTAC: () => require('./VerifyTac').VerifyTac,
    PIN: () => require('./Pin').Pin,
    ChangePIN: () => require('./ChangePin').ChangePin,
    ResetPassword: () => require('./ChangePassword').ChangePassword,
    AddNewNumber: () => require('./NewNumber').NewNumber,
    newNumberVerification: identityScreens.newNumberVerification,
    SignUpSuperApp: () => require('./SignUp').SignUp,
    Auth: stack(
      {
        Landing: () => require('../Start/IntroSlider').IntroSlider,
        SuperAppLoginScreen: () => require('./SignIn').SignIn,
        SuperAppLoginPasswordScreen: () => require('./PasswordStep').PasswordStep,
        SuperAppOTP: () => require('./Otp').Otp,
        // Listed here, too, so that it opens in this stack, between the sign-in and the next steps.
        SignUpSuperApp: () => require('./SignUp').SignUp,
        SignUpSetPassword: () => require('./SignUpPassword').SignUpPassword,
        ForgotPassword: () => require('./ResetCode').ResetCode,
        ResetPasswordOtp: () => require('./ResetCode').ResetCode,
        SignUpOtp: () => require('./SignUpOtp').SignUpOtp,
        ForgotPasswordReset: () => require('./NewPassword').NewPassword,
      },
      { initial: 'SuperAppLoginScreen' },
    ),
    SuperAppLoginStack: stack({ SuperAppLoginStackLogin: () => require('./SignIn').SignIn }),
    WEXO: stack({
      UserGetUser: () => require('./Wexo').Wexo,
      UserGetUserVerification: () => require('./Wexo').Wexo,
    }),
    RegistrationSelfcare: () => require('./Earlier/SelfcareRegistration').SelfcareRegistration,
  },
  development: __DEV__ && {
    // The sign-in of the first generation.
    EarlierSignIn: stack({
      Login: () => require('./Earlier/EarlierSignIn').EarlierSignIn,
      LoginAuth: () => require('./Earlier/EarlierSignIn').EarlierSignIn,
      AuthenticatorScreen: () => require('../Start/EarlierStart').EarlierStart,
      AccountSignUpForm: () => require('./Earlier/EarlierSignUp').EarlierSignUp,
      Onboarding: () => require('./Earlier/Onboarding').Onboarding,
      OnboardingAuth: () => require('./Earlier/OnboardingAuth').OnboardingAuth,
      RequestTACVia: () => require('./Earlier/RequestTacVia').RequestTacVia,
      SetProfileDetail: () => require('./Earlier/mockups').SetProfileDetail,
      EmailVerificationNotice: () => require('./Earlier/mockups').EmailVerificationNotice,
      EmailOtpVerification: () => require('./Earlier/mockups').EmailOtpVerification,
    }),
  },
} satisfies Area;
