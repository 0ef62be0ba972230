import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, use } from 'react';

import { NavigationService, type Params } from '#/utils/navigationService';

/** The param through which each screen hands its result back. */
const resultParams = {
  PIN: 'onFullfilled',
  VerifyTAC: 'onSelect',
  VerifyAccount: 'onSelect',
  BEXALogin: 'onSuccess',
  // Pages on which money is paid
  PaymentSecureSiteV2: 'onBack',
  TrindleGatePayment: 'onBack',
  BiltroGatePayment: 'onBack',
  InstallMentTrindleGatePayment: 'onBack',
  KestrelMarketCheckout: 'onPaid',
  // Choices that are made on a screen of their own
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

/** Navigation from a screen: a route name is looked for from the screen's own place outward. */
export function useRouter() {
  // Without it the compiler takes this for no hook, and every screen is drawn anew with its router.
  'use memo';
  const from = use(NavigationRouteContext)?.key;
  const navigator = NavigationService.held;
  return {
    open: (name: RouteName, params?: Params) => void navigator()?.open(name, params, from),
    push: (name: RouteName, params?: Params) => void navigator()?.push(name, params, from),
    back: () => navigator()?.back(from),
    /** Closes all that is open of a place of the app. */
    leave: (area: string) => navigator()?.leave(area),
    /** Whether this screen is the one that the person sees. */
    isInFront: () => !from || navigator()?.current()?.key === from,
    /** Closes this screen and those that led to it, so many in all. */
    backBy: (steps: number) => navigator()?.back(from, steps),

    /** Closes this screen first, so that the new one takes its place. */
    replace(name: RouteName, params?: Params) {
      navigator()?.back(from);
      navigator()?.open(name, params);
    },

    /** Opens a screen and resolves to what it hands back, or to nothing when the person leaves it. */
    openForResult<Result>(name: keyof typeof resultParams, params?: Params) {
      return new Promise<Result | undefined>((resolve) => {
        const key = navigator()?.open(name, { ...params, [resultParams[name]]: resolve }, from);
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

/** The entry around a screen's own navigator: the top-up hub reads the params of its tab. */
export interface Enclosing {
  params: Params;
  setParams(params: Params): void;
}
export const EnclosingEntry = createContext<Enclosing>({ params: {}, setParams() {} });
export const useEnclosing = () => use(EnclosingEntry);
