import { NavigationService } from '#/utils/navigationService';
import { alone, paymentsEnded, proven } from './onePayment';

test('a code page that another page covers is closed once, and its payment ends with it', async () => {
  let front = 'code';
  let close = (_: undefined) => {};
  const back = jest.fn(() => {
    NavigationService.changed();
    close(undefined);
  });
  const navigator = { current: () => ({ key: front }), isOpen: () => true, back };
  NavigationService.setNavigator(navigator as never);

  const payment = alone(() => proven(new Promise<undefined>((resolve) => (close = resolve))));
  await new Promise(process.nextTick);
  front = 'lines';
  await paymentsEnded();
  expect(await payment).toBeUndefined();
  expect(back).toHaveBeenCalledTimes(1);
});
