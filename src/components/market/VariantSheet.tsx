import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { CartChoice, CartItem, MarketProduct, ProductColor } from '#/api/market';
import { Button } from '#/components/Button';
import { Sheet } from '#/components/dialogs/Sheet';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { Spinner } from '#/components/lists/Spinner';
import { Picture } from '#/components/pictures/Picture';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { choiceView } from '#/utils/choiceView';
import { marketPicture, pictureOf } from '#/utils/marketView';
import { rm } from '#/utils/values';
import { Tiers } from './Tiers';
import { VariantQuantity } from './VariantQuantity';

interface Props {
  open: boolean;
  /** Undefined until it is loaded. While the rest of the product loads, it has no colours. */
  product?: MarketProduct;
  onClose: () => void;
  onConfirm: (choice: CartChoice) => void;
  /** The caption of the button. For a new product it shows once all is chosen. */
  caption: string;
  /** The entry of a cart that the choice replaces. The sheet shows this entry until a specification is chosen. */
  entry?: CartItem;
  /** For dealers, who type the quantity and see the discount for it. */
  trade?: boolean;
  /** Formats a price in the way of the market. */
  priceText?: (amount: number) => string;
}

/**
 * The sheet to choose a variant, a specification and a quantity of a product. Only its cross and the back key close it.
 */
export function VariantSheet(props: Props) {
  const { open, product, onClose, onConfirm, caption, entry, trade, priceText = rm } = props;
  const translate = useText();
  const palette = usePalette();
  const { height } = useWindowDimensions();
  const [colorSlug, setColorSlug] = useState<string>();
  const [specificationId, setSpecificationId] = useState<string>();
  const [typed, setTyped] = useState(String(entry?.quantity ?? 1));

  // The sheet always opens with nothing chosen. Only the quantity stays.
  if (!open && colorSlug) {
    setColorSlug(undefined);
    setSpecificationId(undefined);
  }

  const variant = product?.colors?.find(({ slug }) => slug === colorSlug);
  const quantity = Number(typed.replace(/\D/g, '')) || 0;
  const view = choiceView(product, { variant, specificationId, quantity }, { trade, entry });
  const { offered, specification, stock, fits, price, now, before, rate, held } = view;

  /** For a product that isn't in the cart yet. The cart and the dealers have a paler choice. */
  const isNew = !entry && !trade;

  const label = () => {
    if (entry) return caption;
    if (!specification) return trade ? 'Select Variant' : 'Select Variant & Specs';
    return stock > 0 ? caption : 'Not Available';
  };
  /** The entry's picture, until the user chooses another colour than the entry's. */
  const picture = () => {
    const isOwn = !variant || variant.slug === entry?.colorId;
    if (entry) return marketPicture(isOwn ? entry.productImage : iconOf(variant));
    return product && pictureOf(product);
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
    <Sheet
      open={open}
      label={product?.name}
      onClose={onClose}
      closedBy="backKey"
      // Takes a larger part of a short phone, so that the quantity stays in sight.
      height={Math.max(height * 0.7, Math.min(height * 0.9, 520))}
      footer={
        <View style={styles.foot}>
          {trade && (
            <View style={styles.total}>
              <Text preset="small">Total</Text>
              {rate > 0 && <Text color={palette.success}>{`Discount ${rate}%`}</Text>}
              <Text preset="heading">{rm(view.total)}</Text>
            </View>
          )}
          <Button text={label()} disabled={!view.isReady} onPress={confirm} style={styles.grow} />
        </View>
      }
    >
      <View style={styles.head}>
        <Picture source={picture()} otherwise="cart" style={styles.picture} />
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
          {trade && before !== undefined && now !== undefined && (
            <Text preset="small">{`Discount RM${(before - now).toFixed(2)}`}</Text>
          )}
          {variant && <Text preset="small">{variant.name}</Text>}
          {specification && <Text preset="small">{specification.name}</Text>}
        </View>
      </View>

      {!product?.colors && <Spinner />}
      <SectionTitle tx="Variants" preset="strong" />
      <ChoiceGrid
        dark={isNew}
        label={translate('Variants')}
        options={(product?.colors ?? []).map((one) => ({
          value: one.slug,
          label: one.name,
          picture: trade ? undefined : marketPicture(iconOf(one)),
        }))}
        value={colorSlug}
        onChange={(slug) => {
          setColorSlug(slug);
          setSpecificationId(undefined);
        }}
      />

      <SectionTitle tx="Specifications" preset="strong" />
      {offered.length > 0 && (
        <ChoiceGrid
          dark={isNew}
          label={translate('Specifications')}
          options={offered.map((one) => {
            const disabled = !trade && one.stock <= 0;
            const note = disabled ? 'Not Available' : undefined;
            return { value: one.id, label: one.name, disabled, note };
          })}
          value={specificationId}
          onChange={setSpecificationId}
        />
      )}

      {(stock > 0 || entry) && (
        <VariantQuantity {...{ quantity, typed, stock, fits, trade }} onType={setTyped} />
      )}
      {trade && product && <Tiers product={product} />}
    </Sheet>
  );
}

const iconOf = ({ icon }: ProductColor) => icon?.link ?? icon?.assets?.[0]?.src;

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: space.l },
  picture: { width: 96, height: 96, borderRadius: radius.m },
  texts: { flex: 1, gap: space.xs },
  before: { textDecorationLine: 'line-through' },
  grow: { flex: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  total: { gap: 2 },
});
