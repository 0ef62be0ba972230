import { useRef } from 'react';

import { lifestyleApi, type MarketOrderRequest } from '#/api/lifestyleApi';
import type { MarketCart } from '#/api/market';
import { AppConfig } from '#/config/appConfig';
import { TRINDLE_COLOR_ACTION } from '#/config/lifestyle';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { billReturnPage, paidBy, type Steps } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import {
  closePaidCheckout,
  forgetPlaced,
  readCheckout,
  rememberPlaced,
  wasPlaced,
} from '#/store/placedOrder';
import { currentUser, fullName } from '#/store/selectors';
import { accepted, Refusal } from '#/utils/answers';
import { ask, type Question } from '#/utils/dialog';
import { NotPaid } from '#/utils/paymentOutcome';
import { orderOf, type PaymentChoice } from './checkoutView';

const paidDialog: Question = {
  kind: 'success',
  text: 'Payment and order confirmed! Get excited for your upcoming delivery!',
  buttons: [],
  about: 'app',
  color: TRINDLE_COLOR_ACTION.SUCCESS,
  close: true,
};
const unpaidDialog: Question = {
  kind: 'error',
  title: 'An Unexpected Error!',
  text: 'We had failed to charge the payment. Please click on the "Retry" to try again.',
  buttons: ['Retry', 'Cancel'],
  color: TRINDLE_COLOR_ACTION.RETRY,
  close: true,
};

/** An order as text, to compare two. The address of a picture may be a new one each time. */
const wordingOf = (order: MarketOrderRequest) =>
  JSON.stringify(order, (field, value) => (field === 'imageURL' ? undefined : value));

const asTexts = (fields: object): Record<string, string> =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, String(value)]));

/**
 * Orders the products in the checkout and opens the payment. If nothing was paid, `reload` reads the checkout again.
 * `chooseAnew` clears the payment method when the result is unknown.
 */
export function usePlaceOrder(reload: () => Promise<void>, chooseAnew: () => void) {
  const translate = useText();
  const router = useRouter();
  const person = useAppSelector(currentUser);

  const leave = () => (router.isInFront() ? router.openOver('Cart', 'main') : router.back());
  /** The buyer has read on this page that an earlier payment may still arrive. */
  const knows = useRef(false);
  const { pay, paying } = usePayment({
    clear(isPaid) {
      if (isPaid) return;
      knows.current = true;
      chooseAnew();
    },
    leave,
    reload,
    onFailure: 'retryLost',
  });

  /**
   * Creates the order at the bill-payment service, which takes the payments of the market, too. Resolves to
   * the payment page or, for instalments, to the fields of the form that opens it.
   */
  const send = async (order: MarketOrderRequest, payment: PaymentChoice, callbackURL: string) => {
    const created = await lifestyleApi.createOrder(order);
    accepted(created, created.data?.ID);
    const opened = await lifestyleApi.postCheckout({
      ID: created.data.ID,
      callbackURL,
      paymentType: payment.type,
      installmentPlanID: payment.plan?.ID,
      username: fullName(person),
    });
    accepted(opened, opened.data);
    return opened.data;
  };

  /** Opens the payment page. Instalments have one of their own, after a last look at the order. */
  const payFor = async (
    order: MarketOrderRequest,
    checkout: MarketCart,
    payment: PaymentChoice,
    steps: Steps,
  ) => {
    const returnUrl = billReturnPage();
    const page = await send(order, payment, returnUrl);
    const isInParts = payment.type === 'Installment';
    if (isInParts) {
      const isSure = await steps.open<true>('PaymentConfirmationPage', {
        postData: page,
        productsArray: order.products,
        totalPayment: order.amount,
        deliveryAddress: checkout.deliveryAddress,
      });
      if (!isSure) return undefined;
    }
    const wasOpen = await wasPlaced(checkout);
    await rememberPlaced(checkout);
    try {
      const result = isInParts
        ? await steps.visit(
            { url: AppConfig.instalmentWindow, post: asTexts(page), returnUrl },
            'InstallMentTrindleGatePayment',
          )
        : await steps.visit({ url: page.url ?? '', returnUrl }, 'TrindleGatePayment');
      return paidBy(result, { advice: 'CheckOrdersBeforePayingAgain' });
    } catch (failure) {
      // An earlier payment of the same checkout may still arrive.
      if (failure instanceof NotPaid && !wasOpen) await forgetPlaced();
      throw failure;
    }
  };

  const placeOrder = async (checkout: MarketCart, payment: PaymentChoice) => {
    if (!knows.current && (await wasPlaced(checkout))) {
      const title = translate('PaymentNotConfirmed');
      const text = translate('CheckOrdersBeforePayingAgain');
      const buttons: [string, string] = ['My Order', 'Place Order'];
      const pressed = await ask({ kind: 'warning', title, text, buttons, close: true });
      if (pressed === 0) router.open('PurchaseHistory');
      if (pressed !== 1) return;
      knows.current = true;
    }
    await pay({
      async by(steps) {
        // The order is what the buyer sees. Another phone may have changed the checkout or closed it.
        const order = orderOf(checkout, payment);
        const now = await readCheckout();
        if (!now) return void reload();
        if (wordingOf(orderOf(now, payment)) !== wordingOf(order)) {
          throw new Refusal(translate('OrderHasChanged'));
        }
        return payFor(order, checkout, payment, steps);
      },
      async success() {
        await rememberPlaced(checkout, true);
        void closePaidCheckout().catch(() => {});
        await ask(paidDialog);
      },
      async unpaid() {
        if ((await ask(unpaidDialog)) === 1) leave();
        else await reload();
      },
    });
  };
  return [placeOrder, paying] as const;
}
