import { webAddress } from './pageUrl';

test.each([
  ['https://example.com/a?b=1', 'https://example.com/a?b=1'],
  ['http://localhost:4000/payment?order=1', 'http://localhost:4000/payment?order=1'],
  [' example.com/plans ', 'https://example.com/plans'],
  ['example.com:8443', 'https://example.com:8443'],
  ['/content/TnC?language=en', '/content/TnC?language=en'],
  ['javascript:alert(1)', undefined],
  ['file:///etc/hosts', undefined],
  ['intent://pay#Intent;end', undefined],
  ['//example.com', undefined],
  ['', undefined],
  [null, undefined],
])('the web page at %p is %p', (text, address) => expect(webAddress(text)).toBe(address));
