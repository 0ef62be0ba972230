import { StyleSheet, View } from 'react-native';

import { IconButton } from '#/components/Button';
import { TextField } from '#/components/fields/TextField';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';

interface Props {
  quantity: number;
  /** The quantity as the dealer has typed it, perhaps nothing. */
  typed: string;
  onType: (typed: string) => void;
  stock: number;
  /** Whether the stock covers the quantity. */
  fits: boolean;
  /** For dealers, who type the quantity. Other buyers have two buttons. */
  trade?: boolean;
}

/** The choice of a quantity in the `VariantSheet`, with the stock beside it. */
export function VariantQuantity({ quantity, typed, onType, stock, fits, trade }: Props) {
  const { danger } = usePalette();
  return (
    <View style={styles.quantity}>
      {trade ? (
        <View style={styles.field}>
          <TextField
            tx="Qty"
            value={typed}
            onChangeText={(text) => onType(text.replace(/\D/g, ''))}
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
            onPress={() => onType(String(quantity - 1))}
          />
          <Text preset="heading">{quantity}</Text>
          <IconButton
            icon="plus"
            label="OneMore"
            disabled={quantity >= stock}
            onPress={() => onType(String(quantity + 1))}
          />
        </>
      )}
      {stock > 0 && (
        <Text preset="small" color={fits ? undefined : danger}>
          {`${trade ? 'Stock Left' : 'Stock Balance'}: ${stock}`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  quantity: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  field: { flex: 1 },
});
