import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { ApiAnswer } from '#/api/client';
import type { MarketCart } from '#/api/market';
import { paymentApi, type SavedCard } from '#/api/paymentApi';
import { askAgain } from '#/hooks/askAgain';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { directly, orderPage, paidBy } from '#/hooks/payments/ways';
import { useContent } from '#/hooks/useContent';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { dealerToken } from '#/store/bexaSession';
import { grantedAtMarket, marketNo, Refusal, refuse } from '#/utils/answers';
import { ecommerceResponseMessage, marketRefusal, successText } from '#/utils/messages';
import { gatewayOutcome } from '#/utils/paymentOutcome';
import { hasCode } from '#/utils/values';
import { type BexaMethod, paymentOrder, seenIn, usesCredit } from './paymentOrder';

/** The market's codes for an order that is paid. With 2069, a service in it is still to be paid in cash. */
const paid = [2068, 2069];
/** With these, the bank has not decided yet. */
const pending = [2091, 2093];

/** What the market needs to find a payment. */
type Report = Parameters<typeof bexaMarketApi.handleIpay88RetrieveOrder>[0];

const thanks = ({ message }: Pick<ApiAnswer, 'message'>) =>
  ecommerceResponseMessage(hasCode(message, ...paid) ? message : 2068)!;

/** What the dealer should do when nobody knows whether the checkout is paid. */
const advice = 'CheckOrdersBeforePayingAgain';

/** Throws when the checkout is gone, perhaps because it was paid. */
const refuseGone = ({ message }: ApiAnswer) => refuse(message, { 1425: advice });

const refusalOfCredit = (answer: ApiAnswer) => {
  refuseGone(answer);
  return marketNo(answer);
};

/**
 * Pays a dealer's checkout from the credit or at the gateway, then closes the page. `reload` reads the checkout again
 * after a failure. `chooseAnew` clears how the dealer pays, because the money may have moved, and one press must not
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

  /** Neither payment names the goods or the address, and a colleague of the dealer may have changed the checkout. */
  const checkSame = async (shown: MarketCart) => {
    const now = await bexaMarketApi.getCheckoutItems({ useBexaCredit: usesCredit(shown) });
    refuseGone(now);
    const { cartJson = {} } = grantedAtMarket(now, 1426);
    if (seenIn(cartJson) !== seenIn(shown)) throw new Refusal(translate('OrderHasChanged'));
  };

  const payByCredit = (shown: MarketCart) => {
    const by = directly(() => bexaMarketApi.approveCheckoutWithCredit({}), {
      no: refusalOfCredit,
      advice,
    });
    return pay({
      by,
      check: () => checkSame(shown),
      success: (answer) => successText(answer, thanks(answer)),
    });
  };

  /** Lets the market look for a payment. This pays nothing, so it may be repeated. */
  const [findPayment, finding] = useTask(
    async (report: Report) => {
      const answer = grantedAtMarket(
        await bexaMarketApi.handleIpay88RetrieveOrder(report),
        ...paid,
      );
      await succeed({ words: thanks(answer) });
      router.back();
    },
    { onFailure: 'retry', reload },
  );
  /** Tells why the market does not count a payment yet. "Retry" lets it look again. */
  const doubt = async (message: string, report: Report) => {
    chooseAnew();
    const reason = new Refusal(marketRefusal({ message }));
    if (await askAgain(reason, { about: 'app' })) await findPayment(report);
    else reload();
  };

  const payAtGateway = (checkout: MarketCart, method: BexaMethod, card?: SavedCard) =>
    pay({
      check: () => checkSame(checkout),
      async by({ visit }) {
        const chosen = await bexaMarketApi.selectPaymentMethod({ code: 'IPAY' });
        refuseGone(chosen);
        const { RefNo: reference = '' } = grantedAtMarket(chosen, ...paid, ...pending);
        // The session may have been renewed since the press.
        const token = dealerToken() ?? '';
        const order = paymentOrder(checkout, { reference, method, card, buyer, token });
        const page = await orderPage(order, {
          send: paymentApi.ePaymentCreateOrderBexaMarket,
          refused: 'Payment request failed',
        });
        const result = await visit(page);

        // The market's code decides. But the gateway also sends one when the user cancels.
        const { message, RefNo, Amount, error } = result ?? {};
        if (message === undefined || gatewayOutcome(result) === 'cancelled') {
          return paidBy(result, { advice });
        }
        if (hasCode(message, ...paid)) return { message };
        void doubt(message, {
          RefNo: RefNo || reference,
          Amount: Amount || order.amount,
          error: error || '',
        });
        return undefined;
      },
      success: thanks,
    });

  return { payByCredit, payAtGateway, busy: paying || finding };
}
