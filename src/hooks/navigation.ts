import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, use } from 'react';

import { NavigationService, type Params } from '#/utils/navigationService';

/** The payment pages, with the param through which each returns its result. */
export const paymentPages = {
  PaymentSecureSiteV2: 'onBack',
  PaymentSecureSite: 'onBack',
  TrindleGatePayment: 'onBack',
  BiltroGatePayment: 'onBack',
  InstallMentTrindleGatePayment: 'onBack',
} as const;
export type PaymentPage = keyof typeof paymentPages;

/** The pages that ask for a code or a PIN on behalf of another one. */
const codePages = {
  PIN: 'onFullfilled',
  VerifyTAC: 'onSelect',
  VerifyAccount: 'onSelect',
} as const;

/** The other pages on which the user types a code. */
const otherCodePages: RouteName[] = [
  'ChangePIN',
  'SuperAppOTP',
  'SignUpOtp',
  'ForgotPassword',
  'ResetPasswordOtp',
  'editNumberVerification',
  'newNumberVerification',
];

/** The pages that must not close under the user's hands: here they pay, or type a code. */
const heldPages = [...Object.keys({ ...paymentPages, ...codePages }), ...otherCodePages];

/** The same for all screens that return a result. */
const resultParams = {
  ...paymentPages,
  ...codePages,
  BEXALogin: 'onSuccess',
  KestrelMarketCheckout: 'onPaid',
  // Choices that are made on a separate screen
  SelectList: 'updateSelectedNumber',
  SelectPhoneContact: 'updateSelectedNumber',
  SelectPackageScreen: 'onSelectSeasonPass',
  DataSubscriptionPackage: 'onSelectSubData',
  ScanBarcode: 'onBarcodeRead',
  RedeemReward: 'onBack',
  ViewOption: 'onSelected',
  CreditCardInstallment: 'onSelected',
  UserDeliveryAddress: 'onSaved',
  PaymentConfirmationPage: 'onBack',
} as const;

export type AskingPage = Exclude<keyof typeof resultParams, PaymentPage>;

/** Navigation from a screen. A route name is searched from the screen's own navigator outward. */
export function useRouter() {
  // Without this line the compiler does not treat the function as a hook: the router would be a new object
  // on each render, and every screen would be drawn again.
  'use memo';
  const from = use(NavigationRouteContext)?.key;
  const navigator = NavigationService.held;
  /** Whether it is too late for this screen to open another one: the user pays or types a code elsewhere by now. */
  const isLate = () => {
    const front = navigator()?.current();
    return !!from && !!front && front.key !== from && heldPages.includes(front.routeName);
  };
  const open = (name: RouteName, params?: Params) =>
    isLate() ? undefined : navigator()?.open(name, params, from);
  return {
    isLate,
    /** Opens a route, unless it is too late for that. */
    open: (name: RouteName, params?: Params) => void open(name, params),
    push: (name: RouteName, params?: Params) => void navigator()?.push(name, params, from),
    back: () => navigator()?.back(from),
    /** Closes all open screens of an area. */
    leave: (area: AreaName) => navigator()?.leave(area),
    /** Whether the user sees this screen now. */
    isInFront: () => !from || navigator()?.current()?.key === from,
    /** Closes this screen and the ones below it, `steps` in all. */
    backBy: (steps: number) => navigator()?.back(from, steps),

    /** Closes this screen first, so that the new one takes its place. */
    replace(name: RouteName, params?: Params) {
      navigator()?.back(from);
      navigator()?.open(name, params);
    },

    /**
     * Opens a screen and resolves to its result, or to undefined when the user leaves without one. If it is too late
     * for that, nothing opens.
     */
    openForResult<Result>(name: keyof typeof resultParams, params?: Params) {
      return new Promise<Result | undefined>((resolve) => {
        const key = open(name, { ...params, [resultParams[name]]: resolve });
        if (key) NavigationService.whenClosed(key, () => resolve(undefined));
        else resolve(undefined);
      });
    },
  };
}

const none = {};

/** The params that the screen was opened with. */
export const useParams = <P extends object>() =>
  (use(NavigationRouteContext)?.params ?? none) as Partial<P>;

/** The route around a navigator inside a screen. The top-up hub reads the params of its tab from it. */
export interface Enclosing {
  params: Params;
  setParams(params: Params): void;
}
export const EnclosingEntry = createContext<Enclosing>({ params: {}, setParams() {} });
export const useEnclosing = () => use(EnclosingEntry);
