import { AppConfig } from '#/config/appConfig';
import { isOwnService } from './rewardApi';

test.each([
  [`${AppConfig.apiUrl}reward/redeem`, true],
  ['https://partner.example/redeem', false],
  [`${AppConfig.apiUrl.replace(/\/$/, '')}.partner.example/redeem`, false],
  [`https://partner.example/?of=${AppConfig.apiUrl}`, false],
])('%s learns who asks: %p', (address, expected) => expect(isOwnService(address)).toBe(expected));
