import { bannerTarget, type Target, tileTarget, type Visitor } from './tileTarget';

const guest: Visitor = { signedIn: false };
const subscriber = { signedIn: true, isTarvoUser: true, isFamily: false, walletLine: '601' };
const stillLoading = { ...subscriber, isFamily: undefined };
const familyMember = { ...subscriber, isFamily: true };
const withoutLine = { signedIn: true, isTarvoUser: false };

const visitors = { guest, subscriber, stillLoading, familyMember, withoutLine };
const web = 'https://tarvo.example/deals';

const cases: [tile: string, visitor: keyof typeof visitors, target: Target | undefined][] = [
  ['SuperAppDashBoardScreen', 'guest', { route: 'SuperAppStacktarvoMobile', push: true }],
  ['SuperAppDashBoardScreen', 'subscriber', { route: 'SuperAppDashBoardScreen', push: true }],
  ['SuperAppDashBoardScreen', 'stillLoading', { route: 'SuperAppDashBoardScreen', push: true }],
  [
    'SuperAppDashBoardScreen',
    'withoutLine',
    { route: 'SuperAppStacktarvoMobile', params: { isTarvoUser: false, nonTARVOUser: 'yes' } },
  ],
  ['TopUpWallet', 'guest', { route: 'ZunoGuestUser', params: { EWallet: 'from' } }],
  ['TopUpWallet', 'subscriber', { route: 'TopUpWallet', params: { Data: '601' } }],
  ['TopUpWallet', 'familyMember', { route: 'ZunoGuestUser', params: { nonTARVOEwallet: true } }],
  ['ZunoHome', 'guest', { route: 'ZunoGuestUser', params: { Zuno: 'from' } }],
  ['ZunoHome', 'subscriber', { route: 'ZunoHome' }],
  ['ZunoHome', 'stillLoading', { route: 'ZunoGuestUser', params: { nonTARVOUser: true } }],
  ['ZunoHome', 'familyMember', { route: 'ZunoGuestUser', params: { nonTARVOUser: true } }],
  [` ${web}`, 'guest', { route: 'ContactUs', params: { superRoutes: web } }],
  // Everything except a web address counts as a route name. A route that doesn't exist opens nothing.
  ['javascript:"https"', 'guest', { route: 'javascript:"https"', push: true }],
  [
    'FiananceAlliance',
    'guest',
    { route: 'BankProduct', params: { data: { title: 'Alliance Bank' } } },
  ],
  ['FinanceAbmb', 'guest', undefined],
  ['SuperAppKestrelMarket', 'guest', { route: 'SuperAppKestrelMarket', push: true }],
];

test.each(cases)('%s for %s', (tile, visitor, target) => {
  expect(tileTarget(tile, visitors[visitor])).toEqual(target);
});

test.each<[link: string | undefined, visitor: keyof typeof visitors, target: Target | undefined]>([
  ['SuperAppDashBoardScreen', 'stillLoading', { route: 'SuperAppDashBoardScreen', push: true }],
  ['ZunoHome', 'familyMember', { route: 'ZunoHome' }],
  ['ZunoHome', 'withoutLine', { route: 'ZunoGuestUser', params: { nonTARVOUser: true } }],
  [web, 'guest', { route: 'EKYCTermsConditions', params: { banners: web } }],
  [undefined, 'guest', { route: 'EKYCTermsConditions', params: { banners: undefined } }],
])('a banner to %s for %s', (link, visitor, target) => {
  expect(bannerTarget(link, visitors[visitor])).toEqual(target);
});
