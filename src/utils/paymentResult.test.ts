import { paymentResult } from './paymentResult';

const way = 'https://app.example/payment-return.html?once=a1b2';

test.each([
  ['its own way back', `${way}&paymentStatus=true`, { paymentStatus: 'true' }],
  ['the value of another payment', way.replace('a1b2', 'ffff') + '&paymentStatus=true', undefined],
  ['no value at all', `${way.split('?')[0]}?paymentStatus=true`, undefined],
  ['a page that names it', `https://evil.example/?back=${way}&paymentStatus=true`, undefined],
])('a result counts only from %s', (_, address, result) => {
  expect(paymentResult(address, way)).toEqual(result);
});
