import { AppConfig } from '#/config/appConfig';
import { isOwnService } from './rewardApi';

jest.mock('#/config/appConfig', () => {
  process.env.EXPO_PUBLIC_ZUNO_PROGRAMME_URL = 'https://programme.example/v1';
  process.env.EXPO_PUBLIC_REWARD_URL = 'https://rewards.example';
  process.env.EXPO_PUBLIC_FINANCE_URL = 'https://bank.example';
  return jest.requireActual('#/config/appConfig');
});

test.each([
  [`${AppConfig.apiUrl}reward/redeem`, true],
  ['https://programme.example/redeem', true],
  ['https://rewards.example/redeem', true],
  ['https://bank.example/redeem', false],
  ['https://partner.example/redeem', false],
  [`${AppConfig.apiUrl.replace(/\/$/, '')}.partner.example/redeem`, false],
  [`https://partner.example/?of=${AppConfig.apiUrl}`, false],
])('%s learns who asks: %p', (address, expected) => expect(isOwnService(address)).toBe(expected));
