/*
 * Reads the open checkout, shows its parts and places the order once a payment method is chosen.
 * The market's checkout decides what is shown: loading and promo changes both go through `read`,
 * which stores what it finds or leaves for the cart when nothing is there. `submit` passes the
 * stored checkout and the chosen payment on, and a ref keeps the focus handler from reading again
 * until the order has ended.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ApiAnswer } from '#/api/client';
import type { MarketCart } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { Button, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { CheckBox } from '#/components/fields/CheckBox';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Facts } from '#/components/lists/Facts';
import { TotalFoot } from '#/components/market/TotalFoot';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { usePalette } from '#/components/theme';
import { TRINDLE_COLOR_ACTION } from '#/config/lifestyle';
import { useRouter } from '#/hooks/navigation';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useScroller } from '#/hooks/useScroller';
import { useTask } from '#/hooks/useTask';
import { refreshPerson } from '#/store/person';
import { closePaidCheckout, readCheckout } from '#/store/placedOrder';
import { Refusal } from '#/utils/answers';
import { groupsOf } from '#/utils/cartView';
import { ask } from '#/utils/dialog';
import { marketRefusal } from '#/utils/messages';
import { rm } from '#/utils/values';
import { AddressBlock } from './AddressBlock';
import { CheckoutMerchant } from './CheckoutMerchant';
import { CheckoutPaymentOption } from './CheckoutPaymentOption';
import { type PaymentChoice, totalsOf } from './checkoutView';
import { PromoCode } from './PromoCode';
import { useCancelCheckout } from './useCancelCheckout';
import { usePlaceOrder } from './usePlaceOrder';
import { useTellClosed } from './useTellClosed';

const color = TRINDLE_COLOR_ACTION.ALERT;

/** The checkout: the delivery address, the products, the price and the payment method. */
export function Checkout() {
  const router = useRouter();
  const tellClosed = useTellClosed();
  const [checkout, setCheckout] = useState<MarketCart>();
  const [payment, setPayment] = useState<PaymentChoice>();
  const [agreed, setAgreed] = useState(false);
  const { scroller, leadTo } = useScroller();
  // The vertical position of the payment options, written by `onLayout` below and read when
  // `submit` leads the user there. It is a ref because a new position needs no new render.
  const optionsAt = useRef(0);

  const read = async () => {
    // When a paid checkout has just been closed there is nothing left to show, so the reading is
    // skipped and the result is undefined, as for a missing checkout.
    const found = (await closePaidCheckout()) ? undefined : await readCheckout();
    // Only the screen in front may move the user to the cart. Behind another screen the move would
    // pull the user away from what they are doing.
    if (!found && router.isInFront()) {
      // It was paid or cancelled meanwhile, perhaps on another phone.
      router.open('Cart');
      void tellClosed();
    }
    // When nothing is found the last checkout stays in the state, so the content doesn't vanish on
    // the way to the cart.
    if (found) setCheckout(found);
    return found;
  };
  const [load, loading] = useTask(
    async () => {
      const found = await read();
      // `checkout` is the value from the render that made this function, so on a first load it is
      // still undefined although `read` has just stored one. Later loads stop here, as does a
      // checkout without an address. Otherwise the address is sent and the checkout read once
      // more, since the reply may have changed it. If the sending fails, the first reading stays
      // and no error shows.
      if (checkout || !found?.deliveryAddress) return;
      // A new checkout must send its address to the market once.
      await miniMarketApi
        .changeAddressInCheckout({
          addressId: found.deliveryAddress._id,
          cartId: cartIdOf(found),
        })
        .then(read, () => {});
    },
    { reads: true, onFailure: 'retry', leave: checkout ? undefined : router.back },
  );
  /** Applies or removes a promo code. The market has no fixed code for a success, so the checkout tells. */
  const [changePromo, changing] = useTask(
    async (request: () => Promise<ApiAnswer>) => {
      // `allSettled` doesn't reject, so the checkout is read again even after a failed request.
      // That matters when the market made the change but its answer was lost.
      const [sent] = await Promise.allSettled([request()]);
      const now = await read();
      // Success means that the applied state has flipped against the one before the request. From
      // no code to a code is a success whatever the answer said. If it is unchanged, the request's
      // own error is thrown, or a refusal made from the answer. Without a checkout there is
      // nothing to compare.
      if (!now || !!now.promoApplied !== !!checkout?.promoApplied) return;
      throw sent.status === 'rejected' ? sent.reason : new Refusal(marketRefusal(sent.value));
    },
    { onFailure: 'retryLost' },
  );
  const [placeOrder, placing] = usePlaceOrder(load, () => setPayment(undefined));
  const [leave, cancelling] = useCancelCheckout(checkout);
  /** True from "Place Order" until the buyer knows how the payment went. */
  const isPlacing = useRef(false);
  useOnFocus(() => {
    // The market may have closed a paid checkout. Nobody should read that before the result.
    if (isPlacing.current) return;
    void refreshPerson();
    void load();
  });

  // Before the first reading the totals come from an empty object. They aren't seen, because the
  // footer and the content wait for a checkout.
  const totals = totalsOf(checkout ?? {});
  const { deliveryAddress: address } = checkout ?? {};
  const inParts = payment?.type === 'Installment';

  const submit = async () => {
    if (!checkout) return;
    if (!payment) {
      const text = 'Please Select the Payment Option !';
      await ask({ kind: 'warning', text, buttons: ['Ok'], color, close: true });
      // The dialog is awaited first, so the move to the payment options happens when the user has
      // closed it and can see it.
      return leadTo(optionsAt.current);
    }
    // Consent is needed for instalments only. `agreed` outlives a change of the method, so a user
    // who switches away and back need not tick the box again.
    if (inParts && !agreed) {
      const text = 'To continue the purchase, please agree with terms and condition';
      await ask({ kind: 'warning', text, buttons: [], color, close: true });
      return leadTo();
    }
    // Must be set before the order starts. The payment may bring another screen to the front, and
    // the return from it triggers the focus handler, which could close the paid checkout and leave
    // for the cart before the result is known.
    isPlacing.current = true;
    await placeOrder(checkout, payment);
    isPlacing.current = false;
  };

  // With a checkout the back button runs `leave` from the cancel hook; before one is read it
  // simply goes back. Ordering needs an address, a count above zero and a finite total, so a sum
  // that came out as NaN can't be ordered.
  return (
    <Screen
      tone="market"
      header={<Header band="none" title="Checkout" back={checkout ? leave : router.back} />}
      busy={loading || changing || placing || cancelling}
      scroller={scroller}
      footer={
        checkout && (
          <TotalFoot label="Total Payment" total={rm(totals.total)}>
            <Button
              text="Place Order"
              disabled={!address || !totals.count || !Number.isFinite(totals.total)}
              onPress={() => void submit()}
            />
          </TotalFoot>
        )
      }
    >
      {checkout && (
        <>
          <AddressBlock
            address={address}
            onPress={() => router.open('DeliveryAddress', { cartID: cartIdOf(checkout) })}
          />
          {[checkout.merchantProducts, checkout.merchantServices]
            .flatMap(groupsOf)
            .map((group, at) => (
              <CheckoutMerchant key={at} group={group} />
            ))}
          <PromoCode
            applied={checkout.promoApplied ? checkout.promoCode : undefined}
            onApply={(promoCode) =>
              void changePromo(() => miniMarketApi.applyPromoCode({ promoCode }))
            }
            onRemove={() => {
              // Removing a code takes its id as well as its text, both from the checkout shown
              // now, whereas applying one sends the text alone.
              const { promoCodeId, promoCode } = checkout;
              void changePromo(() => miniMarketApi.removePromoCode({ promoCodeId, promoCode }));
            }}
          />
          <View onLayout={({ nativeEvent }) => (optionsAt.current = nativeEvent.layout.y)}>
            <CheckoutPaymentOption total={totals.total} value={payment} onChange={setPayment} />
          </View>
          <Card>
            <SectionTitle preset="label">PAYMENT DETAILS</SectionTitle>
            <Facts
              rows={[
                ['Total Items', `x${totals.count}`],
                ['Subtotal', rm(totals.subtotal)],
                ['Item Discount', `-${rm(totals.discount)}`],
                ['Promo Code Discount', `-${rm(totals.promo)}`],
                ['Delivery Cost', rm(totals.delivery)],
              ]}
            />
          </Card>
          {inParts && <Terms agreed={agreed} onChange={setAgreed} />}
        </>
      )}
    </Screen>
  );
}

/**
 * The id is taken from the first entry of the first product group. The optional steps keep a
 * checkout without products from throwing here.
 */
const cartIdOf = ({ merchantProducts }: MarketCart) =>
  groupsOf(merchantProducts)[0]?.itemsJson[0]?.cartId ?? '';

/**
 * The consent itself lives in `Checkout`, where `submit` checks it. The text inside the box is a
 * link of its own that opens the terms.
 */
function Terms({ agreed, onChange }: { agreed: boolean; onChange: (agreed: boolean) => void }) {
  const router = useRouter();
  const { accent, accentSoft } = usePalette();
  const text = 'Term & Condition Apply';
  return (
    <Card style={{ backgroundColor: accentSoft }}>
      <CheckBox label={text} checked={agreed} onChange={onChange}>
        <Touchable onPress={() => router.open('Installment')} style={styles.link}>
          <Text color={accent} style={styles.linked}>
            {text}
          </Text>
        </Touchable>
      </CheckBox>
    </Card>
  );
}

const styles = StyleSheet.create({
  link: { justifyContent: 'center' },
  linked: { textDecorationLine: 'underline' },
});
