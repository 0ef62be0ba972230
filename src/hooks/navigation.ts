import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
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

/** The same for all screens that return a result. */
const resultParams = {
  ...paymentPages,
  PIN: 'onFullfilled',
  VerifyTAC: 'onSelect',
  VerifyAccount: 'onSelect',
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

/**
 * Navigation from a screen. A route name is searched from the screen's own navigator outward. Only the screen that the
 * user sees can open another one: an answer may come late, when a link has led the user elsewhere.
 */
export function useRouter() {
  // Without this line the compiler does not treat the function as a hook: the router would be a new object
  // on each render, and every screen would be drawn again.
  'use memo';
  const from = use(NavigationRouteContext)?.key;
  const navigation = use(NavigationContext);
  const navigator = NavigationService.held;
  /** Whether the user sees this screen now. */
  const isInFront = () => navigation?.isFocused() ?? true;
  const open = (name: RouteName, params?: Params) =>
    isInFront() ? navigator()?.open(name, params, from) : undefined;
  return {
    isInFront,
    /**
     * Leads to the screen. If it is open already, this closes what is above it. With other params, a new screen takes its
     * place.
     */
    open: (name: RouteName, params?: Params) => void open(name, params),
    /** Opens a route on top of another one. The first step may close this screen. */
    openOver(below: RouteName, name: RouteName) {
      if (open(below)) navigator()?.open(name);
    },
    /** Always opens a new screen on top, for example one product from another. */
    push(name: RouteName, params?: Params) {
      if (isInFront()) navigator()?.push(name, params, from);
    },
    back: () => navigator()?.back(from),
    /** Closes all open screens of an area. */
    leave: (area: AreaName) => navigator()?.leave(area),
    /** Closes this screen and the ones below it, `steps` in all. */
    backBy: (steps: number) => navigator()?.back(from, steps),

    /** Closes this screen first, so that the new one takes its place. A covered screen only closes. */
    replace(name: RouteName, params?: Params) {
      const opens = isInFront();
      navigator()?.back(from);
      if (opens) navigator()?.open(name, params);
    },

    /**
     * Opens a screen and resolves to its result, or to undefined when the user leaves without one, or when nothing
     * opens.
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
