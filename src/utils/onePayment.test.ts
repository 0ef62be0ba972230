import { NavigationService } from './navigationService';
import { alone, paymentsEnded, whileOnCodePage, untilTold, whileOnPaymentPage } from './onePayment';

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

    const payment = alone(() =>
      whileOnCodePage(new Promise<undefined>((resolve) => (close = resolve))),
    );
    await new Promise(process.nextTick);
    front = next;
    await paymentsEnded();
    expect(await payment).toBeUndefined();
    expect(back).toHaveBeenCalledTimes(1);
  },
);

test('a press elsewhere ends a covered payment page, and only the next press pays', async () => {
  let front = 'gateway';
  let close = (_: undefined) => {};
  const navigator = {
    current: () => ({ key: front }),
    isOpen: () => true,
    back: () => close(undefined),
  };
  NavigationService.setNavigator(navigator as never);
  const covered = alone(() =>
    whileOnPaymentPage(new Promise<undefined>((resolve) => (close = resolve))),
  );
  await new Promise(process.nextTick);

  const pay = jest.fn(async () => 'paid');
  await expect(alone(pay)).rejects.toThrow('open');
  front = 'top-up';
  await expect(alone(pay)).rejects.toMatchObject({ isTold: true });
  expect(await covered).toBeUndefined();
  expect(pay).not.toHaveBeenCalled();
  expect(await alone(pay)).toBe('paid');
});

test('a sign-in that another request asks for leaves the payment its own page', async () => {
  let front = 'sign-in';
  let close = (_: undefined) => {};
  const back = jest.fn(() => close(undefined));
  const navigator = { current: () => ({ key: front }), isOpen: () => true, back };
  NavigationService.setNavigator(navigator as never);
  let signIn = () => {};
  const covered = alone(() => {
    void whileOnCodePage(new Promise<void>((resolve) => (signIn = resolve)));
    front = 'gateway';
    return whileOnPaymentPage(new Promise<undefined>((resolve) => (close = resolve)));
  });
  await new Promise(process.nextTick);
  signIn();
  await new Promise(process.nextTick);
  front = 'top-up';
  await expect(alone(async () => 'paid')).rejects.toMatchObject({ isTold: true });
  expect(back).toHaveBeenCalledWith('gateway');
  expect(await covered).toBeUndefined();
});

test('a session ends only after the user has read how a payment went', async () => {
  let read = () => {};
  void untilTold(new Promise<void>((resolve) => (read = resolve)));
  const ended = jest.fn();
  const end = paymentsEnded().then(ended);
  await new Promise(process.nextTick);
  expect(ended).not.toHaveBeenCalled();
  read();
  await end;
  expect(ended).toHaveBeenCalled();
});
