import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CartChoice, MarketProduct } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { Button, IconButton } from '#/components/Button';
import { ProductFrame } from '#/components/market/ProductFrame';
import { VariantSheet } from '#/components/market/VariantSheet';
import { Icon } from '#/components/pictures/Icon';
import { colors, ThemePalette, tones, touch } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAddToCart } from '#/hooks/useAddToCart';
import { useAppSelector } from '#/hooks/useAppStore';
import { useCartCount } from '#/hooks/useCartCount';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useRecord } from '#/hooks/useRecord';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { refreshPerson } from '#/store/person';
import { isSignedIn } from '#/store/selectors';
import { grantedAtMarket } from '#/utils/answers';
import { displayPrice, unitOf } from '#/utils/marketView';
import { ProductHead } from './ProductHead';
import { ProductMerchant } from './ProductMerchant';
import { useMarketUser } from './useMarketUser';

interface Params {
  /** The product's slug. */
  selectedItem: string;
  productService: boolean;
  /** The product as the list has it. Shown until the full product has loaded. */
  listed: MarketProduct;
}

/** A product or a service of the mini market. */
export function ProductDetail() {
  const { selectedItem, productService, listed } = useParams<Params>();
  const slug = String(selectedItem ?? '');
  const isService = productService === true;
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();
  const cart = useAddToCart('miniMarket');
  const signedIn = useAppSelector(isSignedIn);
  const user = useMarketUser(slug);
  const [choosing, setChoosing] = useState(false);

  const read = async () => {
    const send = isService ? miniMarketApi.getServiceDetail : miniMarketApi.miniMarketProductDetail;
    const answer = grantedAtMarket(await send({ slug }), 1171);
    if (!answer.product) throw new Error();
    return { colors: [], ...answer.product };
  };
  const { record: full, loading, reload } = useRecord<MarketProduct>(read, { again: 'focus' });
  const product = full ?? (listed?.slug === slug ? listed : undefined);
  useOnFocus(() => void refreshPerson());
  useCartCount('miniMarket');

  const email = full?.parent;
  const [add, adding] = useTask(
    async (choice: CartChoice) => {
      if (!(await cart.add(choice, isService))) return;
      setChoosing(false);
      await succeed(isService ? 'SuccessAddedServiceCart' : 'SuccessAddProductCart');
      void reload();
    },
    { reload },
  );

  /** Returns a handler that runs `then`. Guests sign in first, and come back to this page. */
  const signedInFirst = (then: () => void) => () =>
    signedIn ? then() : router.open('SuperAppLoginScreen', { ProductDetail: 'from' });
  const openChat = () =>
    router.open('Chat', {
      messageDetails: { productId: slug, emailSeller: email, emailBuyer: user.email },
    });

  const price = product && displayPrice(product);
  const priceText = (amount: number) => `${unitOf(price)} ${amount.toFixed(2)}`.trim();
  return (
    <ProductFrame
      tone="market"
      product={product}
      loading={loading}
      busy={adding}
      notice={user.notice}
      priceText={priceText}
      head={(overPictures) => (
        <ProductHead
          overPictures={overPictures}
          onChat={!signedIn || email ? signedInFirst(openChat) : undefined}
        />
      )}
      mark={
        <>
          <IconButton
            icon="heart"
            label="Favourite"
            // Browsers say the first, phones the second.
            aria-pressed={user.marked}
            accessibilityState={{ selected: user.marked }}
            filled={user.marked}
            color={user.marked ? colors.danger : colors.ink}
            disabled={user.changing}
            onPress={signedInFirst(() => void user.toggle())}
          />
          <View style={styles.badge}>
            <Icon name="shield" color={tones.market.accent} />
          </View>
        </>
      }
      footerGround={black}
      footer={
        // A product without a price can't be sold.
        (price || !full) && (
          <Button
            tx="AddCart"
            icon="cart"
            disabled={!price}
            style={styles.bar}
            captionStyle={{ color: price ? colors.onNavy : colors.onNavySoft }}
            onPress={signedInFirst(() => setChoosing(true))}
          />
        )
      }
    >
      {(email || !full) && <ProductMerchant key={email} email={email} />}
      <VariantSheet
        open={choosing}
        product={product}
        onClose={() => setChoosing(false)}
        onConfirm={(choice) => void add(choice)}
        caption={translate('AddCart')}
        priceText={priceText}
      />
    </ProductFrame>
  );
}

const black = ThemePalette.minimarket.dark;

const styles = StyleSheet.create({
  bar: { backgroundColor: black },
  badge: { height: touch, justifyContent: 'center' },
});
