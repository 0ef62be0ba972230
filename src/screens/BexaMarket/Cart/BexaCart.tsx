import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { CartItem } from '#/api/market';
import { Button } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { CartRows } from '#/components/market/CartRows';
import { SectionTitle } from '#/components/SectionTitle';
import { space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAddressBook } from '#/hooks/useAddressBook';
import { choiceOf } from '#/hooks/useAddToCart';
import { useCart } from '#/hooks/useCart';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { expectCode } from '#/utils/answers';
import { groupsOf } from '#/utils/cartView';
import { ask } from '#/utils/dialog';
import { hasCode } from '#/utils/values';
import { forDealers } from '../Account/forDealers';
import { BexaCartEntry } from './BexaCartEntry';
import { BexaCartFoot } from './BexaCartFoot';

const pending = 'You have pending payments, please check';

/** A dealer's cart, merchant by merchant. The ticked products go to the checkout. */
export const BexaCart = forDealers(function Cart() {
  const translate = useText();
  const router = useRouter();
  const userCart = useCart('bexaMarket');
  const { cart, load } = userCart;
  const book = useAddressBook('bexaMarket');
  const merchants = groupsOf(cart?.merchantProducts);

  // The cart shows even when the addresses can't be loaded.
  const [loadAddress] = useTask(async () => void (await book.load()), { onFailure: 'quiet' });
  useOnFocus(() => {
    void load();
    void loadAddress();
  });

  const offerPending = async () => {
    const buttons: [string, string] = [translate('Payments'), translate('Back')];
    if ((await ask({ kind: 'warning', text: pending, buttons })) === 0) openCheckout();
  };
  const openCheckout = () => router.open('CheckoutTransaction');
  /** True once the dialog has been shown. Afterwards only a row above the cart reminds the dealer. */
  const told = useRef(false);
  useOnChange(cart?.checkedOut, () => {
    if (!cart?.checkedOut || told.current) return;
    told.current = true;
    void offerPending();
  });

  const [checkOut, checkingOut] = useTask(
    async () => {
      const answer = await bexaMarketApi.checkoutCartSelectedItems({ selection: 1 });
      if (hasCode(answer.message, 1424)) return offerPending();
      expectCode(answer, 1930);
      openCheckout();
    },
    { onFailure: 'retry' },
  );

  const order = (entry: CartItem, quantity: number, selected: boolean) => {
    if (quantity >= 1 && quantity <= entry.stock)
      return userCart.swap({ ...entry, selected }, { ...choiceOf(entry), quantity });
    const text = 'Please enter valid quantity.';
    return ask({ kind: 'error', title: translate('Error'), text, buttons: [translate('Back')] });
  };

  /** True while a quantity is typed. The foot is hidden then, to leave room for the keyboard. */
  const [typing, setTyping] = useState(false);

  return (
    <Screen
      tone="bexa"
      header={<GoBackArrowBEXA title="Shopping Cart" />}
      busy={userCart.busy || checkingOut}
      scroll={false}
      padded={false}
      footer={
        cart &&
        !typing && (
          <BexaCartFoot
            cart={cart}
            addresses={book.addresses}
            busy={!!userCart.busy}
            onCheckOut={() => void checkOut()}
          />
        )
      }
    >
      <CartRows
        merchants={merchants}
        loaded={!!cart || userCart.missing}
        onRefresh={load}
        renderMerchant={({ merchant }) => <SectionTitle>{merchant?.merchantName}</SectionTitle>}
        renderEntry={(entry) => (
          <BexaCartEntry
            entry={entry}
            onOpen={() => router.push('BEXAProductDetail', { selectedItem: entry.productId })}
            onTick={(on) => void userCart.tick([entry], on)}
            onTyping={setTyping}
            onQuantity={(quantity, ticked) => void order(entry, quantity, ticked)}
            onRemove={() => void userCart.remove([entry])}
          />
        )}
        header={
          cart?.checkedOut ? (
            <Card style={styles.pending}>
              <Row icon="clock" title={pending} onPress={openCheckout} />
            </Card>
          ) : null
        }
        empty={
          cart ? (
            <EmptyState icon="cart" title={translate('NOItemsFound')}>
              <Button text="Go Shopping Now" onPress={() => router.open('SuperAppBexaMarket')} />
            </EmptyState>
          ) : (
            <LoadFailed text={userCart.failure} onRetry={() => void load()} />
          )
        }
      />
    </Screen>
  );
});

const styles = StyleSheet.create({
  pending: { margin: space.l, marginBottom: 0, paddingVertical: 0 },
});
