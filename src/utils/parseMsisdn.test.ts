import { parseMsisdn } from './parseMsisdn';

test.each([
  ['0123456789', '60123456789'],
  ['12 345 6789', '60123456789'],
  ['60123456789', '60123456789'],
  ['+60123456789', '+60123456789'],
])('%s is %s', (typed, number) => expect(parseMsisdn(typed)).toBe(number));
