import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { ApiAnswer } from '#/api/client';
import type { MarketCart } from '#/api/market';
import { paymentApi, type SavedCard } from '#/api/paymentApi';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { orderPage, paidBy } from '#/hooks/payments/ways';
import { useContent } from '#/hooks/useContent';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { dealerToken } from '#/store/bexaSession';
import { expectCode, made, marketNo, Refusal, refuse, Unconfirmed } from '#/utils/answers';
import { ecommerceResponseMessage, successText } from '#/utils/messages';
import { gatewayOutcome } from '#/utils/paymentOutcome';
import { hasCode, isYes } from '#/utils/values';
import { type BexaMethod, paymentOrder } from './paymentOrder';

/** The checkout is gone, perhaps because it was paid. */
const gone = { 1425: 'CheckOrdersBeforePayingAgain' } as const;

/** The market's codes for a payment that it has accepted. With 2069, a service is still to be paid in cash. */
const accepted = [2068, 2069];
/** The same for a payment that the bank has not decided yet. */
const pending = [2091, 2093];

const thanks = ({ message }: { message?: unknown }) =>
  ecommerceResponseMessage(hasCode(message, ...accepted) ? message : 2068)!;

/** What the market needs to look for a payment. */
type Report = Parameters<typeof bexaMarketApi.handleIpay88RetrieveOrder>[0];

/**
 * Pays a dealer's checkout from the credit or at the gateway, then closes the page. `reload` reads the checkout again
 * after a failure. `chooseAnew` clears the payment method when the money may have moved, so that one press doesn't
 * pay again.
 */
export function useSettle(reload: () => void, chooseAnew: () => void) {
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();
  const buyer = useContent(async () => (await bexaMarketApi.getUserDetails({ user: '' })).user);
  const { pay, paying } = usePayment({
    clear: (isPaid) => isPaid || chooseAnew(),
    leave: router.back,
    // The checkout may have changed at the market, or the credit may have been spent elsewhere.
    reload,
    onFailure: 'retryLost',
  });

  const payByCredit = (shown: MarketCart) =>
    pay({
      async by() {
        // The payment names no amount, and a colleague of the dealer may have changed the checkout.
        const now = await bexaMarketApi.getCheckoutItems({ useBexaCredit: true });
        refuse(now.message, gone);
        const { cartJson } = expectCode(now, 1426);
        if (cartJson?.bexaCredit !== shown.bexaCredit) {
          throw new Refusal(translate('TotalHasChanged'));
        }
        return made(
          bexaMarketApi.approveCheckoutWithCredit({}),
          ({ status }) => isYes(status),
          (answer) => (refuse(answer.message, gone), marketNo(answer)),
          () => new Unconfirmed(translate('CheckOrdersBeforePayingAgain')),
        );
      },
      success: (answer) => successText(answer, thanks(answer)),
    });

  /**
   * Tells why the market does not count a payment yet. "Retry" pays nothing: it lets the market look for the payment.
   */
  const [conclude, concluding] = useTask(
    async (message: ApiAnswer['message'], report: Report, reason: { heard: boolean }) => {
      const answer = reason.heard
        ? await bexaMarketApi.handleIpay88RetrieveOrder(report)
        : { message };
      reason.heard = true;
      if (hasCode(answer.message, ...pending)) chooseAnew();
      await succeed({ words: thanks(expectCode(answer, ...accepted)) });
      router.back();
    },
    { onFailure: 'retry' },
  );

  const payAtGateway = (checkout: MarketCart, method: BexaMethod, card?: SavedCard) =>
    pay({
      async by({ visit }) {
        const answer = await bexaMarketApi.selectPaymentMethod({ code: 'IPAY' });
        refuse(answer.message, gone);
        const { RefNo: reference = '' } = expectCode(answer, ...accepted, ...pending);
        // The session may have been renewed since the press.
        const token = dealerToken() ?? '';
        const order = paymentOrder(checkout, { reference, method, card, buyer, token });
        const page = await orderPage(order, {
          send: paymentApi.ePaymentCreateOrderBexaMarket,
          refused: 'Payment request failed',
        });
        const result = await visit(page);

        // The gateway sends a code also when the user cancels. Otherwise the market's code counts.
        const { message } = result ?? {};
        if (message === undefined || gatewayOutcome(result) === 'cancelled') {
          return { ...paidBy(result, { advice: gone[1425] }), message };
        }
        if (hasCode(message, ...accepted)) return { message };
        // The return address need not say which payment it is about.
        const { RefNo, Amount, error } = { ...result };
        const report = {
          RefNo: RefNo ?? reference,
          Amount: Amount ?? order.amount,
          error: error ?? '',
        };
        void conclude(message, report, { heard: false });
        return undefined;
      },
      success: thanks,
    });

  return { payByCredit, payAtGateway, busy: paying || concluding };
}
