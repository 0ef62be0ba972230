import { NavigationService } from '#/utils/navigationService';
import { alone, paymentsEnded, proven } from './onePayment';

test.each([
  ['in front', 'code'],
  ['that another page covers', 'lines'],
])(
  'the end of the session closes a code page %s once, and its payment with it',
  async (_, next) => {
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
    front = next;
    await paymentsEnded();
    expect(await payment).toBeUndefined();
    expect(back).toHaveBeenCalledTimes(1);
  },
);
