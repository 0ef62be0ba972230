import { AppConfig } from '#/config/appConfig';
import { trackingPage } from './orderStates';

const { trackingUrlLambo: courier, trackingUrlTrackingMy: others } = AppConfig.minimarket;

test.each([
  ['O-7730', `${courier}O-7730`],
  ['J-1', `${courier}J-1`],
  ['o-7730', `${others}o-7730`],
  ['MYO-7730', `${others}MYO-7730`],
  // Special characters in a number must not lead to another page.
  ['O-1/../2?x#y', `${courier}O-1%2F..%2F2%3Fx%23y`],
  ['MY&tracking_no=2', `${others}MY%26tracking_no%3D2`],
])('a parcel with the number %s is tracked at %s', (number, page) => {
  expect(trackingPage(number)).toBe(page);
});
