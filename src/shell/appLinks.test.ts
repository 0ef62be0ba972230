import type { AppState } from '#/store/store';
import { routeOfLink } from './appLinks';

const prepaid = { msisdn: '60123', userType: 'PREPAID' };
const state = (more: object = {}) => {
  const lineNumberProfile = [{ status: true, msisdn: '60123', data: prepaid }];
  const root = { fullyLoadedApp: true, lineNumbers: ['60123', '60456'], lineNumberProfile };
  return { root: { ...root, ...more } } as unknown as AppState;
};
const to = (name: string, params?: object) => ({ name, params });

test.each([
  ['test', undefined],
  ['timer', 'timer'],
  ['', undefined],
  ['test/PIN', undefined],
  ['test/Onboarding', to('Onboarding', { route: 'Onboarding' })],
  ['test/PIN/details', undefined],
  ['paybill', to('TopUp', { subRoute: 0 })],
  ['addon/60123', to('addData', { accountType: true, recipient: '60123', msisdn: '60123' })],
  ['sp', to('TopUp', { subRoute: 3 })],
  ['plan', to('SelectPackageScreen')],
  ['linemanagement', to('Line', {})],
  ['linemanagement/60123', to('lineAccount', { msisdn: prepaid })],
  ['validity', to('TopUp', { subRoute: 4 })],
  ['topup', to('TopUp', { subRoute: 1 })],
  ['datasubscription/60123', to('DataSubscriptionDashboard', { msisdn: '60123' })],
  ['dataunsubscribe/60999', to('ManageDataSubscriptionDashboard', { msisdn: '60999' })],
  ['rewards', to('Reward')],
  ['lineAccount/ChangePlans/60123', to('lineAccount', { msisdn: prepaid, action: 'ChangePlans' })],
  ['miniMarket', undefined],
  ['topup/?from=mail#now', to('TopUp', { subRoute: 1 })],
  // Add-ons are sold only to the user's lines and favourite numbers.
  ['addon/60999', { addOnFor: '60999' }],
  ['lineAccount/ChangePlans/60999', 'refused'],
  ['linemanagement/60999', to('lineAccount', { msisdn: undefined })],
  // One of the user's lines, whose profile is still loading
  ['addon/60456', 'wait'],
])('kestreltarvo://%s', (path, expected) => {
  expect(routeOfLink(`kestreltarvo://${path}`, state())).toEqual(expected);
});

test('a link waits for the home, and one about a line until the lines are known', () => {
  const url = 'kestreltarvo://addon/60999';
  expect(routeOfLink('kestreltarvo://topup', state({ fullyLoadedApp: false }))).toBe('wait');
  expect(routeOfLink(url, state({ lineNumbers: null, lineNumberProfile: [] }))).toBe('wait');
});

test('a link for the own number of a user who has no line does not wait for one', () => {
  const userInfo = [{ MSISDN: '60789', isTarvoUser: false }];
  const found = routeOfLink(
    'kestreltarvo://datasubscription/60789',
    state({ userInfo, lineNumbers: ['60789'], lineNumberProfile: [] }),
  );
  expect(found).toEqual(to('DataSubscriptionDashboard', { msisdn: '60789' }));
});

test('only links of the app itself count', () => {
  expect(routeOfLink('https://example.com/topup', state())).toBeUndefined();
});
