/*
 * Shows the cart and turns the user's actions into calls of the cart hook, which holds the cart.
 * The state here is just the edit mode and the entry whose variant is being changed; groups,
 * ticked entries and total are derived from the cart. When the screen gets the focus it sends a
 * guest to the login; otherwise it leaves the edit mode, tries to close a paid checkout and then
 * loads the cart.
 */
import { useState } from 'react';

import type { CartItem } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { CartRows } from '#/components/market/CartRows';
import { TRINDLE_COLOR_ACTION } from '#/config/lifestyle';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useCart } from '#/hooks/useCart';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { closePaidCheckout } from '#/store/placedOrder';
import { currentUser, isSignedIn } from '#/store/selectors';
import { grantedAtMarket } from '#/utils/answers';
import { cartView } from '#/utils/cartView';
import { readDate } from '#/utils/dates';
import { ask } from '#/utils/dialog';
import { CartEntry } from './CartEntry';
import { CartFoot } from './CartFoot';
import { EntryVariants } from './EntryVariants';
import { MerchantHead } from './MerchantHead';

/** The user's cart, merchant by merchant. The ticked products go to the checkout, or are removed. */
export function CartScreen() {
  const router = useRouter();
  const signedIn = useAppSelector(isSignedIn);
  const email = useAppSelector(currentUser)?.email;
  const userCart = useCart('miniMarket');
  // The foot blocks the checkout for any truthy `busy`, while the search for the varied entry
  // falls back to the old entry only when it is exactly true.
  const { cart, load, busy } = userCart;
  const [editing, setEditing] = useState(false);
  /** The entry whose variant is being changed. */
  const [varying, setVarying] = useState<CartItem>();
  // Until a cart is loaded an empty object takes its place, so the lists and sums below need no
  // check of their own.
  const { merchants, entries, ticked, units, tickedUnits, total } = cartView(cart ?? {});
  // During the change the cart may have neither the old entry nor the new one.
  const varied =
    varying &&
    (entries.find(({ _id }) => _id === varying._id) ??
      (busy === true ? varying : putBack(varying, entries)));

  // A problem with the default address shows before the user orders. The cart loads all the same.
  const [checkAddress] = useTask(
    async () => {
      grantedAtMarket(await miniMarketApi.getDefaultAddress({ user: email }), 1412, 1411);
    },
    { reads: true, onFailure: 'quiet' },
  );
  useOnFocus(() => {
    // A guest goes no further than this, so neither the address check nor the load is started for
    // one.
    if (!signedIn) return router.open('SuperAppLoginScreen', { cart: 'from' });
    // With the edit mode still on, a user who comes back would find Remove in the foot instead of
    // the checkout, and ticks would mean removal.
    setEditing(false);
    void checkAddress();
    // The load waits until the closing has ended, so it reads the cart as the closing left it. A
    // failed closing is swallowed and the cart loads anyway.
    void closePaidCheckout()
      .catch(() => {})
      .then(load);
  });

  // Taken out of `userCart` so that `tick` depends on this one function and not on the whole
  // result of the hook.
  const { tick: tickEntries } = userCart;
  const tick = (entry: CartItem, on: boolean) => void tickEntries([entry], on);
  const tickAll = () => {
    // Sends just the entries that must change. With 5 entries of which 3 are ticked, the first
    // press ticks the other 2; the next finds none left and unticks all 5.
    const others = entries.filter(({ selected }) => !selected);
    return others.length ? userCart.tick(others, true) : userCart.tick(entries, false);
  };
  const remove = async (chosen: CartItem[]) => {
    const [text, button] = removal(chosen.length);
    const color = TRINDLE_COLOR_ACTION.ALERT;
    const pressed = await ask({ kind: 'warning', text, buttons: [button], color, close: true });
    // Only the first button, index 0, confirms. An empty choice ends here even after a press on
    // Ok, because the dialog was then just a hint and there is nothing to remove.
    if (pressed !== 0 || !chosen.length) return;
    // The edit mode ends only after the confirmation, so a dismissed question leaves the user
    // where they were.
    setEditing(false);
    await userCart.remove(chosen);
  };
  const count = (entry: CartItem, by: 1 | -1) => {
    // A step down from 1 becomes a removal with its question, so a quantity of 0 is not sent from
    // here. From 2 the sum is 1 and the normal count goes on.
    if (entry.quantity + by < 1) return remove([entry]);
    setEditing(false);
    return userCart.count(entry, by);
  };

  const openCheckout = () => router.open('Checkout');
  const open = ({ productId, requiresInstallation }: CartItem) =>
    router.push('ProductDetail', {
      selectedItem: productId,
      productService: requiresInstallation,
    });

  // The list can be empty for two reasons. A cart without entries invites the user to go shopping;
  // with no cart at all, the failure of the load is shown with a button to try again.
  return (
    <Screen
      tone="market"
      header={
        <Header
          band="none"
          title={cart ? `Cart (${tickedUnits})` : 'Cart'}
          right={
            units > 0 && (
              <Button
                small
                preset={editing ? 'danger' : 'plain'}
                text={editing ? 'Cancel' : 'Edit'}
                onPress={() => setEditing(!editing)}
              />
            )
          }
        />
      }
      busy={busy}
      scroll={false}
      padded={false}
      footer={
        merchants.length > 0 && (
          <CartFoot
            editing={editing}
            allTicked={ticked.length === entries.length}
            units={tickedUnits}
            total={total}
            busy={!!busy}
            onTickAll={() => void tickAll()}
            onCheckOut={() => void userCart.checkOut(openCheckout)}
            onRemove={() => void remove(ticked)}
          />
        )
      }
    >
      <CartRows
        merchants={merchants}
        loaded={!!cart || userCart.missing}
        onRefresh={load}
        renderMerchant={(group) => (
          <MerchantHead group={group} editing={editing} onTick={userCart.tickMerchant} />
        )}
        renderEntry={(entry) => (
          <CartEntry
            entry={entry}
            editing={editing}
            onOpen={open}
            onTick={tick}
            onVary={setVarying}
            onCount={count}
          />
        )}
        onPending={cart?.checkedOut ? openCheckout : undefined}
        empty={
          cart ? (
            <EmptyState
              icon="cart"
              title="Your Shopping Cart is Empty,"
              text="Browse our amazing deals now"
            >
              <Button text="Go Shopping Now" onPress={() => router.open('main')} />
            </EmptyState>
          ) : (
            <LoadFailed text={userCart.failure} onRetry={() => void load()} />
          )
        }
      />
      {varied && (
        <EntryVariants
          entry={varied}
          onClose={() => setVarying(undefined)}
          onConfirm={(choice) => {
            setEditing(false);
            // `varied` is sent rather than `varying`: after a failed change the entry may have a
            // new `_id`, and the old one is no longer in the cart. The callback clears `varying`,
            // which takes the variant choice off the screen.
            void userCart.swap(varied, choice, () => setVarying(undefined));
          }}
        />
      )}
    </Screen>
  );
}

/**
 * Two entries match when product, colour and specification all agree. A missing id joins as an
 * empty text, so entries that both lack a colour can still match.
 */
const variantKey = ({ productId, colorId, specificationId }: CartItem) =>
  [productId, colorId, specificationId].join(' ');
/**
 * Gives milliseconds, which the sort below can subtract to put the newest first: of two matches
 * made at 10:00 and 10:05 the later one is taken. Without a match the result is undefined and no
 * variant choice is drawn.
 */
const madeAt = ({ createdAt }: CartItem) => readDate(createdAt).getTime();

/** After a failed change the entry was put back with a new `_id`. It is the latest one with its variant. */
const putBack = (old: CartItem, entries: CartItem[]) =>
  entries
    .filter((entry) => variantKey(entry) === variantKey(old))
    .sort((one, other) => madeAt(other) - madeAt(one))[0];

/** The question before a removal, and its button. */
const removal = (count: number): [text: string, button: string] => {
  // With nothing ticked the dialog shows a hint instead of a question. Its button has index 0 like
  // the real one, which is why the caller also checks the count.
  if (!count) return ['Please select the remove item(s)', 'Ok'];
  const what = count === 1 ? 'this item?' : `these ${count} items ?`;
  return [`Are you sure you want to remove ${what}`, 'Yes, remove it'];
};
