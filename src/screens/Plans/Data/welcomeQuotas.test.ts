import { quotasOf } from './welcomeQuotas';

test('all data of a deal is listed, and an entry of no known kind stays unchanged', () =>
  expect(quotasOf(['5GB (4G) only', '3gb', '3GB', '100Mins', '50SMS (on-net)'])).toEqual({
    data: ['5GB (4G)', '3GB'],
    talk: '100Mins',
    sms: '50SMS (on-net)',
    extra: '3gb',
  }));
