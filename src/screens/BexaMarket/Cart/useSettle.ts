import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { MarketCart } from '#/api/market';
import { paymentApi, type PaymentResult, type SavedCard } from '#/api/paymentApi';
import { confirmed } from '#/hooks/confirmed';
import { useRouter } from '#/hooks/navigation';
import { alone } from '#/hooks/onePayment';
import { useContent } from '#/hooks/useContent';
import { useGateway } from '#/hooks/useGateway';
import { usePurchase } from '#/hooks/usePurchase';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { dealerToken } from '#/store/bexaSession';
import { expectCode, Refusal, refuse } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { ecommerceResponseMessage, marketRefusal } from '#/utils/messages';
import { hasCode, isYes } from '#/utils/values';
import { type BexaMethod, paymentOrder } from './paymentOrder';

/** The checkout is gone, perhaps because it was paid. */
const gone = { 1425: 'CheckOrdersBeforePayingAgain' } as const;

/** The market's codes for a payment that the bank has not decided yet. */
const pending = [2091, 2093];

/**
 * Pays a dealer's checkout from the credit or at the gateway, then closes the page. `reload` reads the checkout again
 * after a failure. `chooseAnew` clears the payment method when the money may have moved, so that one press doesn't
 * pay again.
 */
export function useSettle(reload: () => void, chooseAnew: () => void) {
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();
  const gateway = useGateway();
  const buyer = useContent(async () => (await bexaMarketApi.getUserDetails({ user: '' })).user);

  const thanks = ecommerceResponseMessage(2068)!;
  const finish = async (words: string) => {
    await succeed({ words });
    router.back();
  };

  const [payByCredit, crediting] = usePurchase(
    async (shown: MarketCart) => {
      // The payment names no amount, and a colleague of the dealer may have changed the checkout.
      const now = await bexaMarketApi.getCheckoutItems({ useBexaCredit: true });
      refuse(now.message, gone);
      const { cartJson } = expectCode(now, 1426);
      if (cartJson?.bexaCredit !== shown.bexaCredit)
        throw new Refusal(translate('TotalHasChanged'));
      const answer = await alone(() =>
        confirmed(bexaMarketApi.approveCheckoutWithCredit({}), reload),
      );
      refuse(answer.message, gone);
      if (!isYes(answer.status)) throw new Refusal(marketRefusal(answer));
      await finish(String(answer.message));
    },
    // The credit may have been spent elsewhere meanwhile.
    { onFailure: 'retryLost', leave: reload },
  );

  /** Shows why the gateway refused the payment. "Retry" asks the market to look for the payment itself. */
  const [conclude, concluding] = usePurchase(
    async ({ message, RefNo, Amount, error }: PaymentResult, reason: { heard: boolean }) => {
      const answer = reason.heard
        ? await bexaMarketApi.handleIpay88RetrieveOrder({ RefNo, Amount, error })
        : { message };
      reason.heard = true;
      if (hasCode(answer.message, ...pending)) chooseAnew();
      expectCode(answer, 2068);
      await finish(thanks);
    },
    { onFailure: 'retry' },
  );

  const [payAtGateway, paying] = usePurchase(
    async (checkout: MarketCart, method: BexaMethod, card?: SavedCard) => {
      const answer = await bexaMarketApi.selectPaymentMethod({ code: 'IPAY' });
      refuse(answer.message, gone);
      const { RefNo: reference = '' } = expectCode(answer, 2068, 2069, 2091, 2093);
      // The session may have been renewed since the press.
      const token = dealerToken() ?? '';
      const order = paymentOrder(checkout, { reference, method, card, buyer, token });
      const { outcome, page = {} } = await gateway.order(order, {
        send: paymentApi.ePaymentCreateOrderBexaMarket,
        silent: true,
        refused: 'Payment request failed',
        advice: gone[1425],
      });
      if (outcome === 'unknown') return chooseAnew();
      if (outcome === 'cancelled') {
        const title = translate('PaymentCancelled');
        await ask({ kind: 'warning', title, buttons: [translate('Back')] });
        return;
      }
      // The market's own code counts, whatever the gateway says: the payment may still be pending at the bank.
      if (page.message || outcome === 'refused') return conclude(page, { heard: false });
      await finish(thanks);
    },
    // The checkout may have changed at the market.
    { onFailure: 'retryLost', leave: reload },
  );

  return { payByCredit, payAtGateway, busy: crediting || concluding || paying };
}
