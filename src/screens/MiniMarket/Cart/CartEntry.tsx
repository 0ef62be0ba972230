/*
 * Draws one cart entry as a row with a check box, picture, name, variant, price and quantity
 * buttons. It keeps no state of its own: a tick or press goes up to the caller together with the
 * entry, and the new values come back through the `entry` prop.
 */
import { StyleSheet, View } from 'react-native';

import type { CartItem } from '#/api/market';
import { IconButton } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { ItemRow } from '#/components/market/ItemRow';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { priceIn, variantOf } from '#/utils/cartView';
import { marketPicture } from '#/utils/marketView';

/** The React compiler keeps these functions between renders, so only the changed entries of a long cart render again. */
export interface EntryActions {
  onOpen: (entry: CartItem) => void;
  /**
   * `on` is the new state of the box. It is called while editing too, where the same tick means
   * removal.
   */
  onTick: (entry: CartItem, on: boolean) => void;
  onVary: (entry: CartItem) => void;
  /**
   * `by` is a step, not the new quantity. The minus button stays enabled at 1, so the caller must
   * decide what a step down to 0 means.
   */
  onCount: (entry: CartItem, by: 1 | -1) => void;
}

interface Props extends EntryActions {
  entry: CartItem;
  /** True while the user ticks products to remove them. */
  editing: boolean;
}

/** A product in the cart, in one colour and one size. */
export function CartEntry({ entry, editing, ...on }: Props) {
  const translate = useText();
  const palette = usePalette();
  const { productName, priceBeforeDiscount, priceAfterDiscount } = entry;
  // A missing or zero `most` sets no limit. With a limit of 3 the plus button is disabled from
  // quantity 3 on. The stock doesn't disable it: a quantity above the stock brings up the warning
  // instead.
  const { quantity, stock, singleCartEntry: most } = entry;
  // A missing or zero discounted price counts as no reduction, and so does one equal to the full
  // price. With 50 and 40 the row also shows 50 as the former price; with 50 and 50 it doesn't.
  const isReduced = !!priceAfterDiscount && priceAfterDiscount !== priceBeforeDiscount;

  return (
    <ItemRow
      left={
        <CheckBox
          label={productName}
          checked={!!entry.selected}
          danger={editing}
          onChange={(ticked) => on.onTick(entry, ticked)}
        />
      }
      picture={marketPicture(entry.productImage)}
      onPicture={() => on.onOpen(entry)}
      name={productName}
      variant={`${translate('Variant')}: ${variantOf(entry) || '–'}`}
      onVariant={() => on.onVary(entry)}
      price={priceIn(entry, priceAfterDiscount)}
      before={isReduced ? priceIn(entry, priceBeforeDiscount) : undefined}
    >
      <View style={styles.quantity}>
        <IconButton
          icon="minus"
          label="Less"
          about={productName}
          onPress={() => on.onCount(entry, -1)}
        />
        <Text preset="strong">{quantity}</Text>
        <IconButton
          icon="plus"
          label="OneMore"
          about={productName}
          disabled={!!most && quantity >= most}
          onPress={() => on.onCount(entry, 1)}
        />
      </View>
      {quantity > stock && (
        <View style={styles.short}>
          <Icon name="warning" size={18} color={palette.danger} />
          <Text preset="small" color={palette.danger}>{`Stock: ${stock}`}</Text>
        </View>
      )}
    </ItemRow>
  );
}

const styles = StyleSheet.create({
  quantity: { flexDirection: 'row', alignItems: 'center', gap: space.xs, marginLeft: -space.m },
  short: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
