/*
 * Lets the user pick, edit or add the delivery address of a checkout. On opening, the address book
 * and the checkout are loaded together, and a checkout address that the book does not hold is
 * replaced where possible. A tap sends the new address to the market and then reads the checkout
 * again, so the mark follows the stored checkout and not the tap. Editing and adding open a form
 * page and then repeat the load with its result.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RequestFailure } from '#/api/client';
import type { MarketAddress } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { IconButton, Touchable } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { space, tones } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAddressBook } from '#/hooks/useAddressBook';
import { useAsk } from '#/hooks/useAsk';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { readCheckout } from '#/store/placedOrder';
import { isTold } from '#/utils/answers';
import type { AddressEntry } from '#/utils/marketAddress';
import { AddressLines } from './AddressBlock';
import { defaultFirst, replacementFor } from './checkoutView';

const { accent, inkFaint } = tones.market;

/** The choice of the delivery address for the checkout. Each tap changes it at the market at once. */
export function DeliveryAddress() {
  const translate = useText();
  const router = useRouter();
  const ask = useAsk();
  const { cartID = '' } = useParams<{ cartID: string }>();
  const book = useAddressBook('miniMarket');
  // Undefined until the checkout has been read, so no address is marked before that.
  const [current, setCurrent] = useState<MarketAddress>();
  const addresses = defaultFirst(book.addresses ?? []);

  // Returns the checkout so that `load` can compare its address with the book. The result is
  // undefined when there is no checkout, and by then the page has already gone back.
  const read = async () => {
    const checkout = await readCheckout();
    // The page behind this one tells the user that the checkout is gone.
    if (!checkout) return void router.back();
    setCurrent(checkout.deliveryAddress);
    return checkout;
  };
  /** "Retry" only closes the dialog, because the same change would be refused again. */
  const explain = async () => {
    const text = 'Please unselect all item in cart before changing delivery address';
    const buttons: [string, string] = [translate('Retry'), translate('Back')];
    const title = translate('Error');
    // The answer is the position of the pressed button: 1 is "Back" and leaves the page, while 0
    // is "Retry" and stays.
    if ((await ask({ kind: 'error', title, text, buttons })) === 1) router.back();
  };
  // Serves both the user's tap and the automatic replacement in `load`. An answer with status 400
  // or higher and a failure that carries a response can both mean a refusal.
  const send = async ({ _id }: MarketAddress) => {
    const request = miniMarketApi.changeAddressInCheckout({ addressId: _id, cartId: cartID });
    // The HTTP status alone tells whether the address has changed.
    const isRefused = await request.then(
      ({ status }) => Number(status) >= 400,
      (failure: RequestFailure) => {
        // Without a response nothing shows that the market refused, so the failure goes on to the
        // surrounding task. One for which `isTold` holds goes the same way instead of opening the
        // dialog of `explain`.
        if (!failure.response || isTold(failure)) throw failure;
        return true;
      },
    );
    // After a refusal the checkout is not read again, so the mark stays on the earlier address.
    if (isRefused) return explain();
    await read();
  };

  const [load, loading] = useTask(
    async (saved?: AddressEntry) => {
      const [found, checkout] = await Promise.all([book.load(), read()]);
      if (!checkout) return;
      // Take a book with a default address "home" and a newer "added", and a checkout whose
      // address was deleted. Without `saved` the result is "home"; with `saved` not marked as main
      // it is "added", the last in the list. If the checkout's address is still in the book,
      // nothing is sent.
      const other = replacementFor(defaultFirst(found), checkout.deliveryAddress, saved);
      if (other) await send(other);
    },
    { onFailure: 'retry', leave: book.addresses ? undefined : router.back },
  );
  useOnOpen(() => void load());

  const [choose, choosing] = useTask(send, { onFailure: 'retry', leave: router.back });

  // Without `params` the form is for a new address. The result goes to `load`, which uses it to
  // tell a newly saved address from the default.
  const write = async (params?: { isEdit: true; addressData: MarketAddress }) => {
    const saved = await router.openForResult<AddressEntry>('UserDeliveryAddress', params);
    await load(saved);
  };

  return (
    <Screen
      tone="market"
      header={<Header band="none" title="Address Selection" />}
      busy={loading || choosing}
    >
      {addresses.map((address) => {
        const isCurrent = address._id === current?._id;
        return (
          <Card key={address._id} style={styles.card}>
            <Touchable
              role="radio"
              aria-checked={isCurrent}
              onPress={() => void choose(address)}
              style={styles.choice}
            >
              <View
                style={[styles.mark, isCurrent && { borderColor: accent, backgroundColor: accent }]}
              >
                {isCurrent && <Icon name="check" size={14} color="#FFFFFF" pen={2.5} />}
              </View>
              <View style={styles.texts}>
                <Text preset="heading">
                  {address.title}
                  {address.main && (
                    <Text preset="label" color={accent}>
                      {'  Default'}
                    </Text>
                  )}
                </Text>
                <AddressLines address={address} />
              </View>
            </Touchable>
            <IconButton
              icon="edit"
              label="Edit"
              about={address.title}
              onPress={() => void write({ isEdit: true, addressData: address })}
            />
          </Card>
        );
      })}
      {book.addresses && (
        <Card style={styles.add}>
          <Row icon="plus" title="Add New Address" onPress={() => void write()} />
        </Card>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'flex-start', gap: 0, paddingRight: space.xs },
  choice: { flex: 1, flexDirection: 'row', gap: space.m },
  mark: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 12,
    borderColor: inkFaint,
  },
  texts: { flex: 1, gap: space.xs },
  add: { paddingVertical: space.xs },
});
