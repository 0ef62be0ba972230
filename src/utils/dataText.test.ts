/*
 * Checks the change from MB to GB at 1024, and zero for missing amounts.
 */
import { translate } from '#/i18n/i18n';
import { dataText } from './dataText';

test.each([
  [512, '512 MB'],
  [2048, '2.00 GB'],
  ['1536', '1.50 GB'],
  [0, '0 MB'],
  [undefined, '0 MB'],
])('%s MB of data show as "%s"', (megabytes, text) => {
  expect(dataText(megabytes, translate)).toBe(text);
});
