import { useRef, useState } from 'react';

import type { CartItem } from '#/api/market';
import { Button } from '#/components/Button';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { CartRows } from '#/components/market/CartRows';
import { SectionTitle } from '#/components/SectionTitle';
import { useRouter } from '#/hooks/navigation';
import { useAddressBook } from '#/hooks/useAddressBook';
import { choiceOf } from '#/hooks/useAddToCart';
import { useCart } from '#/hooks/useCart';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { groupsOf } from '#/utils/cartView';
import { ask } from '#/utils/dialog';
import { forDealers } from '../Account/forDealers';
import { BexaCartEntry } from './BexaCartEntry';
import { BexaCartFoot } from './BexaCartFoot';

/** A dealer's cart, merchant by merchant. The ticked products go to the checkout. */
export const BexaCart = forDealers(function Cart() {
  const translate = useText();
  const router = useRouter();
  const userCart = useCart('bexaMarket');
  const { cart, load } = userCart;
  const book = useAddressBook('bexaMarket');
  const merchants = groupsOf(cart?.merchantProducts);

  // The cart shows even when the addresses can't be loaded.
  const [loadAddress] = useTask(async () => void (await book.load()), {
    reads: true,
    onFailure: 'quiet',
  });
  useOnFocus(() => {
    void load();
    void loadAddress();
  });

  const openCheckout = () => router.open('CheckoutTransaction');
  /** True once the dialog has been shown. Afterwards only a row above the cart reminds the dealer. */
  const told = useRef(false);
  useOnChange(cart?.checkedOut, () => {
    if (!cart?.checkedOut || told.current) return;
    told.current = true;
    void userCart.offerPending(openCheckout);
  });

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
      busy={userCart.busy}
      scroll={false}
      padded={false}
      footer={
        cart &&
        !typing && (
          <BexaCartFoot
            cart={cart}
            addresses={book.addresses}
            busy={!!userCart.busy}
            onCheckOut={() => void userCart.checkOut(openCheckout)}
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
        onPending={cart?.checkedOut ? openCheckout : undefined}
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
