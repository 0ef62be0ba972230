/*
 * Runs one purchase of a new SIM from the number list to the paid gateway page, then sends the
 * same order again. One `BackendState` serves both orders, so the second meets the number that the
 * first has sold.
 */
import type { OnlineStoreOrderPayload } from '#/api/onlineStoreApi';
import { reloads, storeWelcomeDeals } from '../data/onlineStore';
import { gateway } from '../pages/gateway';
import { Call } from '../service';
import { BackendState } from '../state';
import { onlineStoreService } from './onlinestore';

test('a new SIM costs what the store says, and its number is sold once', async () => {
  const state = new BackendState();
  const call = new Call(state, undefined, 'http://localhost:4000');
  const { data } = await onlineStoreService.getMSISDNNumberList(call, { package_type: 'OP' });
  const { msisdn } = (data!.data as { List: { msisdn: string }[] }).List[0]!;
  const order: OnlineStoreOrderPayload & { returnUrl: string } = {
    action: 39,
    currency: 'MYR',
    desc: '',
    payment_method: 2,
    is_esim: false,
    order: {
      address: '',
      city: '',
      postal_code: '',
      state_code: 'SGR',
      language: 'ENG',
      email_address: 'aisyah@example.com',
      contact_number: '',
      customer_name: '',
      msisdn,
    },
    order_detail: [{ ...storeWelcomeDeals[1]!, amount: 0.01 }],
    recharge: [{ ...reloads[1]!, amount: 0.01 }],
    returnUrl: 'http://localhost:8081/payment-return.html',
  };

  // Both products in the order claim RM 0.01, yet the page must show RM 50.00: the store's own
  // pack, deal and reload prices added up.
  const { url } = await onlineStoreService.createOrderOnlineStore(call, order);
  expect((await gateway(state, new URL(url!))).body).toContain('RM 50.00');
  await gateway(state, new URL(url!), async () => Buffer.from('choice=pay&source=0'));
  // Paying put the number in `soldNumbers`, so the unchanged order is now refused.
  expect(await onlineStoreService.createOrderOnlineStore(call, order)).toMatchObject({
    status: false,
  });
});
