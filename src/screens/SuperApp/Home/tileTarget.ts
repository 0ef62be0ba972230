import type { Params } from '#/utils/navigationService';

/** What decides where the home's tiles and banners lead. */
export interface Visitor {
  signedIn: boolean;
  /** Undefined as long as the person's record has not been read. */
  isTarvoUser?: boolean;
  /** The person's main line is a family line; undefined until its profile is there. */
  isFamily?: boolean | number;
}

export interface Target {
  route: string;
  params?: Params;
  /** Opens a new screen even when the route is open already. */
  push?: boolean;
}

/** A family line belongs to somebody else's account, and so do its wallet and its points. */
export const isMember = ({ signedIn, isTarvoUser, isFamily }: Visitor) =>
  signedIn && isTarvoUser === true && (isFamily === false || isFamily === 0);

/** Somebody of whom it is not known yet whether the line is their own. */
export const isUnknown = ({ signedIn, isTarvoUser, isFamily }: Visitor) =>
  signedIn && isTarvoUser !== false && isFamily === undefined;

/** Where a service tile leads; some lead nowhere. */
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
      if (isMember(visitor)) return { route };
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
  return /^https:\/\/\S+$/i.test(route)
    ? { route: 'ContactUs', params: { superRoutes: route } }
    : { route, push: true };
}

/** Where a banner leads: into the app's own areas, to the web page at its address, or nowhere. */
export function bannerTarget(link: string | undefined, visitor: Visitor): Target | undefined {
  if (!link) return undefined;
  if (link === 'SuperAppDashBoardScreen' || link === 'ZunoHome') {
    return tileTarget(link, { ...visitor, isFamily: false })!;
  }
  return link === 'SuperAppKestrelMarket'
    ? { route: link }
    : { route: 'EKYCTermsConditions', params: { banners: link } };
}
