import { AppConfig } from '#/config/appConfig';
import { onboardingResult } from './onboardingResult';

const { siteUrl, placeholderTitle } = AppConfig.ekyc;
const back = 'http://localhost:8081/payment-return.html?once=7';

test.each([
  [`${siteUrl}done?result=1`, '', 1],
  [`${siteUrl}done?result=2`, 'Done', 2],
  [`${siteUrl}done?result=1&result=2`, 'Done', 1],
  [`${siteUrl}done`, 'Done', undefined],
  [`${siteUrl}done?result=1`, placeholderTitle, undefined],
  [`${back}&result=1`, 'Payment', 1],
  [`${back.split('?')[0]}?result=2`, 'Payment', 2],
  [`${siteUrl.replace(/\/$/, '')}?result=1`, 'Done', 1],
  [`${siteUrl.replace(/\/$/, '')}.evil.example/?result=1`, 'Done', undefined],
  // Any page can put the rest into its own address.
  [`https://elsewhere.example/?site=${siteUrl}&result=1`, 'Done', undefined],
  [`http://localhost:8081/payment-return.html?once=77&result=1`, 'Payment', undefined],
])('%s, titled "%s", says %s', (address, title, result) => {
  expect(onboardingResult(address, title, back)).toBe(result);
});
