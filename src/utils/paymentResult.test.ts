import { paymentResult, resultAnywhere } from './paymentResult';

const way = 'https://app.example/payment-return.html?once=a1b2';

test.each([
  ['its own way back', `${way}&paymentStatus=true`, { paymentStatus: 'true' }],
  ['the value of another payment', way.replace('a1b2', 'ffff') + '&paymentStatus=true', undefined],
  // A gateway may lead back to the plain page.
  ['its page without a value', `${way.split('?')[0]}?paymentStatus=1`, { paymentStatus: '1' }],
  ['a page that names it', `https://evil.example/?back=${way}&paymentStatus=true`, undefined],
])('a result counts only from %s', (_, address, result) => {
  expect(paymentResult(address, way)).toEqual(result);
});

test('the game of a payment comes encoded', () => {
  const address = `${way}&gameUrl=${btoa('https://game.example/1')}`;
  expect(paymentResult(address, way)).toEqual({ gameUrl: 'https://game.example/1' });
});

test.each([
  ['https://gateway.example/Result.jsp?paymentStatus=1', { paymentStatus: '1' }],
  ['https://gateway.example/callback?id=7&paymentStatus=0#end', { paymentStatus: '0' }],
  ['https://gateway.example/Pay.jsp?paymentStatus=10', undefined],
  ['https://gateway.example/Pay.jsp', undefined],
])('the card gateway ends at %s: %j', (address, result) => {
  expect(resultAnywhere(address)).toEqual(result);
});
