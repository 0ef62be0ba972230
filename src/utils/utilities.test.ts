import { convertType, getQueryParamValue } from './queries';
import { checkReplace, contains, convertBytes, formatNumber, offerCodeManager } from './utilities';

test.each([
  ['kestreltarvo://?game_url=abc%2Fd&code=x', 'game_url', 'abc/d'],
  ['kestreltarvo://?game_url=abc%2Fd&code=x', 'token', null],
  ['kestreltarvo://?token=ab==&code=1', 'token', 'ab'],
  ['kestreltarvo://?a=1&a=2', 'a', '1'],
  ['https://game.example/?game_url=x&code=y', 'code', 'y'],
  ['https://game.example/?game_url=x&code=y', 'game_url', null],
  ['kestreltarvo://?code=100%', 'code', '100%'],
])('%s holds under %s: %s', (url, key, value) => {
  expect(getQueryParamValue(url, key)).toBe(value);
});

test('pictures are checked by size and by exactly one known ending', () => {
  expect(convertBytes(2_097_152)).toBe(2);
  expect(convertBytes(1536, 'KB')).toBe(1.5);
  const endings = ['jpeg', 'jpg', 'png'];
  expect(['image/png', 'jpg.png', 'gif', null].map((text) => contains(text, endings))).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect(checkReplace('ios', 'a/b.webp', /.webp/g, '')).toBe('a/b');
  expect(checkReplace('android', 'a/b.webp', /.webp/g, '')).toBe('a/b.webp');
});

test('amounts, offers and link values are written for people', () => {
  expect(['1234567.89', '999', -1234, '1234.5678'].map(formatNumber)).toEqual([
    '1,234,567.89',
    '999',
    '-1,234',
    '1,234.5,678',
  ]);
  expect(offerCodeManager('Tigra')).toBe('Orvia_FC');
  expect([convertType('null'), convertType('Null')]).toEqual([null, 'Null']);
});
