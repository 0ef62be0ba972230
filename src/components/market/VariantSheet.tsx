import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { CartChoice, CartItem, MarketProduct, ProductColor } from '#/api/market';
import { Button, IconButton } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { TextField } from '#/components/fields/TextField';
import { Spinner } from '#/components/lists/Spinner';
import { Picture } from '#/components/pictures/Picture';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import {
  amountOf,
  displayPrice,
  marketPicture,
  offeredIn,
  pictureOf,
  tierRate,
} from '#/utils/marketView';
import { rm } from '#/utils/values';

interface Props {
  open: boolean;
  /** Undefined while it is on its way, and without its colours while the rest is. */
  product?: MarketProduct;
  onClose: () => void;
  onConfirm: (choice: CartChoice) => void;
  /** What the button says once all is chosen, and while something is missing. */
  caption: string;
  missing?: string;
  /** The entry of a cart that makes way for the choice; it shows until there is one. */
  entry?: CartItem;
  /** A dealer types how many, and sees what that saves. */
  trade?: boolean;
  /** Texts for the prices of a product, in the way of its market. */
  priceText?: (amount: number) => string;
}

/** Which colour and which specification of a product, and how many. Only its cross and the back key close it. */
export function VariantSheet(props: Props) {
  const { open, product, onClose, onConfirm, caption, trade, priceText = rm } = props;
  const { missing = trade ? 'Select Variant' : 'Select Variant & Specs', entry } = props;
  const translate = useText();
  const palette = usePalette();
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const [variant, setVariant] = useState<ProductColor>();
  const [specificationId, setSpecificationId] = useState<string>();
  const [typed, setTyped] = useState(String(entry?.quantity ?? 1));

  // Each time begins with nothing chosen; only the number stays.
  if (!open && variant) {
    setVariant(undefined);
    setSpecificationId(undefined);
  }

  const offered = product ? offeredIn(product, variant) : [];
  const specification = offered.find(({ id }) => id === specificationId);
  const stock = specification?.stock ?? 0;
  const quantity = Number(typed.replace(/\D/g, '')) || 0;
  const fits = quantity >= 1 && quantity <= stock;
  // A number from an earlier choice may be more than there are: the mini market has a word for that.
  const ready = trade || entry ? fits : stock > 0;

  const price = specification?.price?.at(-1) ?? (product && displayPrice(product));
  const amount = amountOf(price);
  const held = specification ? undefined : entry;
  const before = held?.priceBeforeDiscount ?? (price?.discountPercent ? price.figure : undefined);
  const now = held?.priceAfterDiscount ?? amount;
  const rate = trade && product && fits ? tierRate(product, quantity) : 0;
  const total = fits && amount !== undefined ? quantity * amount * (1 - rate / 100) : 0;

  const label = () => {
    if (!specification) return missing;
    return stock > 0 ? caption : 'Not Available';
  };
  const confirm = () => {
    if (!product || !variant || !specification || !price) return;
    onConfirm({
      slug: product.slug,
      currency: price.unit,
      quantity,
      colorSlug: variant.slug,
      specificationId: specification.id,
    });
  };

  return (
    <Overlay open={open} onBack={onClose} place="bottom">
      <View
        role="dialog"
        aria-modal
        aria-label={product?.name}
        style={[
          styles.sheet,
          {
            // A short phone gives more of itself, so that the number stays in sight.
            height: Math.max(height * 0.7, Math.min(height * 0.9, 520)),
            paddingBottom: bottom + space.m,
            backgroundColor: palette.surface,
          },
        ]}
      >
        <IconButton icon="close" label="Close" onPress={onClose} style={styles.close} />
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <View style={styles.head}>
            <Picture
              source={marketPicture(held?.productImage) ?? (product && pictureOf(product))}
              otherwise="cart"
              style={styles.picture}
            />
            <View style={styles.texts}>
              <Text preset="strong" numberOfLines={2}>
                {product?.name ?? entry?.productName}
              </Text>
              {now !== undefined && (
                <Text preset="heading" color={palette.accentInk}>
                  {priceText(now)}
                </Text>
              )}
              {before !== undefined && before !== now && (
                <Text preset="small" style={styles.before}>
                  {priceText(before)}
                </Text>
              )}
              {held && <Text preset="small">{`Stock: ${held.stock}`}</Text>}
              {trade && !!price?.discountPercent && amount !== undefined && (
                <Text preset="small">{`Discount ${rm(price.figure - amount)}`}</Text>
              )}
              {variant && <Text preset="small">{variant.name}</Text>}
              {specification && <Text preset="small">{specification.name}</Text>}
            </View>
          </View>

          {!product?.colors && <Spinner />}
          <SectionTitle tx="Variants" preset="strong" />
          <ChoiceGrid
            label={translate('Variants')}
            options={(product?.colors ?? []).map(({ slug, name, icon }) => ({
              value: slug,
              label: name,
              picture: trade ? undefined : icon?.assets?.[0]?.src,
            }))}
            value={variant?.slug}
            onChange={(slug) => {
              setVariant(product?.colors?.find((one) => one.slug === slug));
              setSpecificationId(undefined);
            }}
          />

          {offered.length > 0 && (
            <>
              <SectionTitle tx="Specifications" preset="strong" />
              <ChoiceGrid
                label={translate('Specifications')}
                options={offered.map((one) => {
                  const disabled = !trade && one.stock <= 0;
                  const note = disabled ? 'Not Available' : undefined;
                  return { value: one.id, label: one.name, disabled, note };
                })}
                value={specificationId}
                onChange={setSpecificationId}
              />
            </>
          )}

          {stock > 0 && (
            <View style={styles.quantity}>
              {trade ? (
                <View style={styles.grow}>
                  <TextField
                    tx="Qty"
                    value={typed}
                    onChangeText={(text) => setTyped(text.replace(/\D/g, ''))}
                    placeholder="0"
                    keyboardType="number-pad"
                    maxLength={5}
                    error={fits ? undefined : 'Enter Valid Quantity'}
                  />
                </View>
              ) : (
                <>
                  <Text tx="Qty" preset="strong" />
                  <IconButton
                    icon="minus"
                    label="Less"
                    disabled={quantity <= 1}
                    onPress={() => setTyped(String(quantity - 1))}
                  />
                  <Text preset="heading">{quantity}</Text>
                  <IconButton
                    icon="plus"
                    label="More"
                    disabled={quantity >= stock}
                    onPress={() => setTyped(String(quantity + 1))}
                  />
                </>
              )}
              <Text preset="small" color={fits ? undefined : palette.danger}>
                {`${trade ? 'Stock Left' : 'Stock Balance'}: ${stock}`}
              </Text>
            </View>
          )}
          {trade && product && <Tiers product={product} />}
        </ScrollView>

        <View style={styles.foot}>
          {trade && (
            <View style={styles.total}>
              <Text preset="small">Total</Text>
              {rate > 0 && <Text color={palette.success}>{`Discount ${rate}%`}</Text>}
              <Text preset="heading">{rm(total)}</Text>
            </View>
          )}
          <Button
            text={label()}
            disabled={!ready || !price}
            onPress={confirm}
            style={styles.grow}
          />
        </View>
      </View>
    </Overlay>
  );
}

/** What a dealer saves by the number bought. */
export function Tiers({ product: { discounts = [] } }: { product: MarketProduct }) {
  if (!discounts.length) return null;
  return (
    <View style={styles.texts}>
      <Text preset="strong">Stock Purchase Info</Text>
      {discounts.map(({ quantity, discount }, at) => {
        const below = (discounts[at + 1]?.quantity ?? 1) - 1;
        return (
          <Text key={quantity} preset="small">
            {`${quantity} ${below ? `- ${below}` : 'above'} : ${discount}% discount`}
          </Text>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    flexShrink: 1,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
  },
  close: { alignSelf: 'flex-end', marginRight: space.s, marginTop: space.s },
  content: { gap: space.m, paddingHorizontal: space.xl, paddingBottom: space.l },
  head: { flexDirection: 'row', gap: space.l },
  picture: { width: 96, height: 96, borderRadius: radius.m },
  texts: { flex: 1, gap: space.xs },
  before: { textDecorationLine: 'line-through' },
  quantity: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  grow: { flex: 1 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    paddingHorizontal: space.xl,
    paddingTop: space.m,
  },
  total: { gap: 2 },
});
