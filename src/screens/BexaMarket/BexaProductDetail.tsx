import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { CartChoice, MarketProduct } from '#/api/market';
import { Button } from '#/components/Button';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { ProductFrame } from '#/components/market/ProductFrame';
import { Tiers } from '#/components/market/Tiers';
import { VariantSheet } from '#/components/market/VariantSheet';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAddToCart } from '#/hooks/useAddToCart';
import { useAppSelector } from '#/hooks/useAppStore';
import { useCartCount } from '#/hooks/useCartCount';
import { useRecord } from '#/hooks/useRecord';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { grantedAtMarket } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { displayPrice } from '#/utils/marketView';
import { ecommerceResponseMessage } from '#/utils/messages';

interface Params {
  /** The product's slug. */
  selectedItem: string;
  /** The product as the list has it. Shown until the full product has loaded. */
  listed: MarketProduct;
}

/** A product of the dealers' market. */
export function BexaProductDetail() {
  const { selectedItem, listed } = useParams<Params>();
  const slug = String(selectedItem ?? '');
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();
  const cart = useAddToCart('bexaMarket');
  const isDealer = useAppSelector((state) => !!state.bexaMarketAuth.token);
  const [choosing, setChoosing] = useState(false);
  /** How often the dealer has added the product. Each time, the sheet begins again with one piece. */
  const [added, setAdded] = useState(0);

  const read = async () => {
    const answer = grantedAtMarket(await bexaMarketApi.getProductDetail({ slug }), 1171);
    if (!answer.product) throw new Error();
    return answer.product;
  };
  const { record: full, loading, reload } = useRecord(read, { again: 'focus' });
  useCartCount('bexaMarket');
  const product = full ?? (listed?.slug === slug ? listed : undefined);

  /** Offers the sign-in, because only dealers have a cart. Resolves to true after it. */
  const signIn = async () => {
    const text = ecommerceResponseMessage(1387);
    const buttons: [string, string] = [translate('Login'), translate('Back')];
    if ((await ask({ kind: 'warning', text, buttons })) !== 0) return false;
    return router.openForResult<true>('BEXALogin');
  };
  const [add, adding] = useTask(async (choice: CartChoice) => {
    if (!isDealer && !(await signIn())) return;
    if (!(await cart.add(choice))) return;
    await succeed('SuccessAddProductCart');
    setAdded(added + 1);
    setChoosing(false);
    void reload();
  });

  const price = product && displayPrice(product);
  return (
    <ProductFrame
      tone="bexa"
      product={product}
      loading={loading}
      busy={adding}
      head={(overPictures) => <Head overPictures={overPictures} />}
      footer={
        // A product without a price can't be sold.
        (price || !full) && (
          <Button tx="AddCart" icon="cart" disabled={!price} onPress={() => setChoosing(true)} />
        )
      }
      below={product && <Tiers product={product} />}
    >
      <VariantSheet
        key={added}
        trade
        open={choosing}
        // The list's version of the product has no variants.
        product={full}
        onClose={() => setChoosing(false)}
        onConfirm={(choice) => void add(choice)}
        caption={translate('AddCart')}
      />
    </ProductFrame>
  );
}

/** Over the pictures, a gradient keeps the header readable. Over the page, the header has its own background. */
function Head({ overPictures }: { overPictures: boolean }) {
  const inCart = useAppSelector((state) => state.root.bexaCartCounter);
  return (
    <View>
      {overPictures && (
        <LinearGradient
          colors={['rgba(6, 9, 11, 0.75)', 'rgba(6, 9, 11, 0)']}
          style={StyleSheet.absoluteFill}
        />
      )}
      <GoBackArrowBEXA
        band={overPictures ? 'none' : 'gradient'}
        ink={colors.onNavy}
        rightComponent
        cartCounter={inCart}
      />
    </View>
  );
}
