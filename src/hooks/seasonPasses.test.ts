import { post } from '#/api/client';
import type { SeasonPassProduct } from '#/api/seasonPassApi';
import { buyPassByAirtime, productsOf } from './seasonPasses';

jest.mock('#/api/client', () => {
  const post = jest.fn();
  return { post, service: () => new Proxy({}, { get: () => post }) };
});

const pass = { idproduct: 'A' } as SeasonPassProduct;

test.each([
  ['plain', { message: 'success', status: true, data: { Product: [pass] } }, [pass]],
  ['a single one', { message: 'success', status: true, data: { Product: pass } }, [pass]],
  ['regular, from a gateway', { code: 24084, data: { status: true, data: [pass] } }, [pass]],
  ['happy hours, from a gateway', { code: 24250, data: { data: { Product: pass } } }, [pass]],
  ['refused', { message: 'Closed until nine.', status: false }, undefined],
  ['refused by a gateway', { code: 24085, data: { status: false } }, undefined],
])('packages on sale: %s', (_, answer, products) => {
  expect(productsOf(answer)).toEqual(products);
});

test.each([
  [{ message: 8002 }, true],
  [{ code: 24311, data: { status: true } }, true],
  [{ code: 24311, data: { status: false } }, false],
  [{ message: 8001 }, false],
])('after %j, a package is bought: %p', async (answer, isBought) => {
  jest.mocked(post).mockResolvedValue(answer);
  const { code, message } = await buyPassByAirtime({} as never);
  expect([code, message].includes(8002)).toBe(isBought);
});
