import { lifestyleApi, type MarketOrderRequest } from '#/api/lifestyleApi';
import type { MarketCart } from '#/api/market';
import { TRINDLE_COLOR_ACTION } from '#/config/lifestyle';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { billReturnPage, type GatewayResult, useGateway } from '#/hooks/useGateway';
import { usePurchase } from '#/hooks/usePurchase';
import { useText } from '#/hooks/useText';
import {
  closePaidCheckout,
  outcomeOfOrder,
  readCheckout,
  rememberOrder,
  rememberPaid,
} from '#/store/placedOrder';
import { currentUser } from '#/store/selectors';
import { Refusal } from '#/utils/answers';
import { ask, type Question } from '#/utils/dialog';
import { orderOf, type PaymentChoice } from './checkoutView';

const paidDialog: Question = {
  kind: 'success',
  text: 'Payment and order confirmed! Get excited for your upcoming delivery!',
  buttons: [],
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

/**
 * Orders the products in the checkout and opens the payment. If nothing was paid, `reload` reads the checkout again.
 * `chooseAnew` clears the payment method when the result is unknown.
 */
export function usePlaceOrder(reload: () => Promise<void>, chooseAnew: () => void) {
  const translate = useText();
  const router = useRouter();
  const gateway = useGateway();
  const person = useAppSelector(currentUser);

  /**
   * Creates the order at the bill-payment service, which takes the payments of the market, too. Resolves to
   * the payment page or, for instalments, to the fields of the form that opens it.
   */
  const send = async (order: MarketOrderRequest, payment: PaymentChoice, callbackURL: string) => {
    const { data } = await lifestyleApi.createOrder(order);
    const opened = data?.ID
      ? await lifestyleApi.postCheckout({
          ID: data.ID,
          callbackURL,
          paymentType: payment.type,
          installmentPlanID: payment.plan?.ID,
          username: [person?.firstName, person?.lastName].filter(Boolean).join(' '),
        })
      : undefined;
    if (!opened?.data) throw new Refusal(translate('Error500'));
    return opened.data;
  };

  const leave = () => {
    // The user may have opened another page meanwhile. The checkout is read again when they come back to it.
    if (!router.isInFront()) return;
    router.open('Cart');
    router.open('main');
  };

  return usePurchase(
    async (checkout: MarketCart, payment: PaymentChoice) => {
      // The payment of an earlier try may have arrived meanwhile.
      if (await closePaidCheckout()) return reload();
      // The order is what the buyer sees. Another phone may have changed the checkout or closed it.
      const order = orderOf(checkout, payment);
      const now = await readCheckout();
      if (!now) return reload();
      if (wordingOf(orderOf(now, payment)) !== wordingOf(order)) {
        throw new Refusal(translate('OrderHasChanged'));
      }
      const returnUrl = billReturnPage();
      const [page] = await Promise.all([send(order, payment, returnUrl), rememberOrder(checkout)]);
      const paid =
        payment.type === 'Installment'
          ? await router.openForResult<GatewayResult>('PaymentConfirmationPage', {
              postData: page,
              productsArray: order.products,
              totalPayment: order.amount,
              deliveryAddress: checkout.deliveryAddress,
              returnUrl,
            })
          : await gateway.visit(
              { url: page.url ?? '', returnUrl },
              { silent: true, route: 'TrindleGatePayment', look: outcomeOfOrder },
            );

      if (paid?.outcome === 'paid') {
        await rememberPaid();
        void closePaidCheckout().catch(() => {});
        await ask(paidDialog);
        return leave();
      }
      if (paid?.outcome === 'unknown') chooseAnew();
      const isRefused = paid && paid.outcome !== 'unknown';
      if (isRefused && (await ask(unpaidDialog)) !== 0) return leave();
      await reload();
    },
    { onFailure: 'retryLost', leave: () => void reload() },
  );
}
