/*
 * Tests the softpins from purchase to redemption against a fresh in-memory state for each test.
 * The first test orders PINs through the payment service and pays at the gateway page; the second
 * redeems one through `softpinService`. Both check the effects on the state, such as the PINs a
 * person holds or the credit of a line, besides the answers.
 */
import { AppConstants } from '#/config/appConstants';
import { softpinsOf } from '../data/softpins';
import { gateway } from '../pages/gateway';
import { Call } from '../service';
import { BackendState } from '../state';
import { paymentService } from './payment';
import { softpinService } from './softpin';

const main = '60123456789';
const prepaid = '60139876543'; // RM 15 of credit

/**
 * `credit` is a function so that it reads the balance at the moment of the call, not at sign-in.
 */
function signIn(number = main) {
  const state = new BackendState();
  const person = state.personByNumber(number)!;
  const call = new Call(state, state.openSession(person).token, 'http://localhost:4000');
  return { state, person, call, credit: () => state.lines.get(prepaid)!.SubscriberInfo!.MA };
}

test('each PIN of an order is paid for, and belongs to whoever has paid', async () => {
  const { state, person, call } = signIn();
  const before = softpinsOf(person).length;
  const { url } = await paymentService.ePaymentCreateOrder(call, {
    actionKey: AppConstants.actionCodes.topUpPrepaid,
    orderType: AppConstants.orderType.topUpSoftpin,
    amount: 10,
    softpinCategory: 10,
    softpinQty: 3,
    msisdn: main,
    orderFrom: 'KESTRELAPP',
    description: '',
    paymentMethod: 2,
    returnUrl: 'http://localhost:8081/payment-return.html',
  });
  // The first visit sends no form and shows the price: 3 PINs of RM 10 make RM 30.00. The second
  // posts the choice to pay, and after it the PINs must be there.
  expect((await gateway(state, new URL(url!))).body).toContain('RM 30.00');
  await gateway(state, new URL(url!), async () => Buffer.from('choice=pay&source=0'));
  expect(softpinsOf(person)).toHaveLength(before + 3);
});

test('a PIN is redeemed once, by its owner alone, and only with their transaction PIN', async () => {
  const { state, person, call, credit } = signIn();
  const { _id, pinNumber, category } = softpinsOf(person)[0]!;
  const redeem = (pin: string, msisdn = prepaid, by = call) =>
    softpinService.redeemPurchasedSoftpin(by, {
      isPhysical: false,
      softpinPurchaseId: _id,
      voucherPin: pinNumber,
      msisdn,
      pin,
    });
  const kumar = state.openSession(state.personByNumber('60165550001')!);
  const stranger = new Call(state, kumar.token, 'http://localhost:4000');

  // Each of these three calls differs from the successful one below: another transaction PIN,
  // another line, or another user. None may change the credit of RM 15.
  expect(await redeem('000000')).toMatchObject({ message: 8055 });
  expect(await redeem('246810', main)).toMatchObject({ message: 8055 });
  expect(await redeem('135790', prepaid, stranger)).toMatchObject({ message: 8055 });
  expect(credit()).toBe(15);
  expect(await redeem('246810')).toMatchObject({ message: 8056 });
  // The same call again must fail, so the face value is added to the credit once.
  expect(await redeem('246810')).toMatchObject({ message: 8055 });
  expect(credit()).toBe(15 + Number(category));
});
