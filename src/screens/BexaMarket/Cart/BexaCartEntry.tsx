import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CartItem } from '#/api/market';
import { IconButton } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { TextField } from '#/components/fields/TextField';
import { ItemRow } from '#/components/market/ItemRow';
import { Text } from '#/components/Text';
import { radius, space, touch, usePalette } from '#/components/theme';
import { priceIn } from '#/utils/cartView';
import { marketPicture } from '#/utils/marketView';

interface Props {
  entry: CartItem;
  onOpen: () => void;
  onTick: (on: boolean) => void;
  onTyping: (typing: boolean) => void;
  /** Called with the typed quantity, which may be 0 or more than the stock. */
  onQuantity: (quantity: number, ticked: boolean) => void;
  onRemove: () => void;
}

/** A product in a dealer's cart, in one colour and one specification. */
export function BexaCartEntry({ entry, ...on }: Props) {
  const palette = usePalette();
  const { productName, quantity, stock, totalItemSubtotal, directDiscount: off = 0 } = entry;
  /** The text being typed. Undefined while the field shows the cart's quantity. */
  const [typed, setTyped] = useState<string>();

  const isChanged = typed !== undefined && Number(typed) !== quantity;

  const leave = (ticked: boolean) => {
    on.onTyping(false);
    setTyped(undefined);
    if (isChanged) on.onQuantity(Number(typed), ticked);
  };
  // On a phone, a tap on the check box arrives before the field loses the focus.
  const tick = (ticked: boolean) => (isChanged ? leave(ticked) : on.onTick(ticked));
  /** With a mouse, a press on the bin takes the focus from the field first. The quantity isn't sent then. */
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const leaveSoon = () => {
    leaving.current = setTimeout(() => leave(!!entry.selected));
  };
  const remove = () => {
    on.onTyping(false);
    setTyped(undefined);
    on.onRemove();
  };

  return (
    <View>
      <ItemRow
        left={<CheckBox label={productName} checked={!!entry.selected} onChange={tick} />}
        picture={marketPicture(entry.productImage)}
        onPicture={on.onOpen}
        name={[productName, entry.specificationName, entry.colorName].filter(Boolean).join('-')}
        price={priceIn(entry, Number(totalItemSubtotal ?? NaN) / quantity)}
        before={off > 0 ? priceIn(entry, entry.priceBeforeDiscount) : undefined}
        off={off > 0 ? `(${off}% off)` : undefined}
      />
      <View style={styles.row}>
        <View style={styles.field}>
          <TextField
            aria-label={`Quantity: ${productName}`}
            value={typed ?? String(quantity)}
            onChangeText={(text) => setTyped(text.replace(/\D/g, ''))}
            onFocus={() => on.onTyping(true)}
            onBlur={leaveSoon}
            keyboardType="number-pad"
            maxLength={5}
            selectTextOnFocus
          />
        </View>
        <Text preset="small" color={quantity > stock ? palette.danger : undefined}>
          {`Stock Left:\n${stock}`}
        </Text>
        <IconButton
          icon="trash"
          label="Delete"
          about={productName}
          color={palette.danger}
          onPress={remove}
          onFocus={() => clearTimeout(leaving.current)}
          onBlur={() => leave(!!entry.selected)}
          style={[styles.remove, { backgroundColor: palette.dangerSoft }]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Under the picture, where there is room on a narrow phone, too.
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, marginLeft: touch },
  field: { width: 72 },
  remove: { marginLeft: 'auto', borderRadius: radius.m },
});
