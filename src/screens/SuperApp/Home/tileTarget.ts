import type { Params } from '#/utils/navigationService';

/** What the tiles and banners of the home screen open depends on these facts about the user. */
export interface Visitor {
  signedIn: boolean;
  /** Undefined until the user's record is read. */
  isTarvoUser?: boolean;
  /** Whether the user's main line is a family line. Undefined until the line's profile is read. */
  isFamily?: boolean;
  /** The number of that line, which holds the e-wallet. */
  walletLine?: string;
}

export interface Target {
  route: string;
  params?: Params;
  /** Opens a new screen even when the route is open already. */
  push?: boolean;
}

/** Whether the user has a wallet and points. Those of a family line belong to another account. */
export const isMember = ({ signedIn, isTarvoUser, isFamily }: Visitor) =>
  signedIn && isTarvoUser === true && isFamily === false;

/** Whether the app doesn't know yet if the line is a family line. */
export const isUnknown = ({ signedIn, isTarvoUser, isFamily }: Visitor) =>
  signedIn && isTarvoUser !== false && isFamily === undefined;

/** Returns what a service tile opens, or undefined for a tile that opens nothing. */
export function tileTarget(route: string, visitor: Visitor): Target | undefined {
  const { signedIn, isTarvoUser } = visitor;
  switch (route) {
    case 'SuperAppDashBoardScreen':
      if (isTarvoUser === false) {
        return {
          route: 'SuperAppStacktarvoMobile',
          params: { isTarvoUser: false, nonTARVOUser: 'yes' },
        };
      }
      if (!signedIn) return { route: 'SuperAppStacktarvoMobile', push: true };
      return { route, push: true };
    case 'ZunoHome':
      if (isMember(visitor)) return { route };
      return {
        route: 'ZunoGuestUser',
        params: signedIn ? { nonTARVOUser: true } : { Zuno: 'from' },
      };
    case 'TopUpWallet':
      if (isMember(visitor)) return { route, params: { Data: visitor.walletLine } };
      return {
        route: 'ZunoGuestUser',
        params: signedIn ? { nonTARVOEwallet: true } : { EWallet: 'from' },
      };
    case 'FiananceAlliance':
      return { route: 'BankProduct', params: { data: { title: 'Alliance Bank' } } };
    case 'FinanceKadkredit':
      return {
        route: 'ApplyForm',
        params: { data: { title: 'Kad Kredit', type: '2', code: 'KK' } },
      };
    case 'FinancePinjaman':
      return {
        route: 'ApplyForm',
        params: { data: { title: 'Pinjaman Peribadi', type: '1', code: 'PP' } },
      };
    case 'FinanceAbmb':
      return undefined;
  }
  const address = route.trim();
  return /^https:\/\/\S+$/i.test(address)
    ? { route: 'ContactUs', params: { superRoutes: address } }
    : { route, push: true };
}

/** Returns what a banner opens: an area of the app, or the web page at its link. */
export function bannerTarget(link: string | undefined, visitor: Visitor): Target {
  if (link === 'SuperAppDashBoardScreen' || link === 'ZunoHome') {
    return tileTarget(link, { ...visitor, isFamily: false })!;
  }
  return link === 'SuperAppKestrelMarket'
    ? { route: link }
    : { route: 'EKYCTermsConditions', params: { banners: link } };
}
