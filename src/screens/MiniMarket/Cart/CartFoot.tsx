import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { rm } from '#/utils/values';

interface Props {
  /** True while the user ticks products to remove them. */
  editing: boolean;
  allTicked: boolean;
  /** The number of ticked pieces, and their price. */
  units: number;
  total: number;
  /** True while the market doesn't have all changes to the cart yet. */
  busy: boolean;
  onTickAll: () => void;
  onCheckOut: () => void;
  onRemove: () => void;
}

/** The foot of the cart: a check box for all products, the total and the button to the checkout. */
export function CartFoot(props: Props) {
  const { editing, allTicked, units, total } = props;
  return (
    <View style={styles.row}>
      <View>
        <CheckBox label="All" checked={allTicked} danger={editing} onChange={props.onTickAll}>
          <Text>All</Text>
        </CheckBox>
      </View>
      {editing ? (
        <Button preset="danger" text="Remove" onPress={props.onRemove} style={styles.button} />
      ) : (
        <>
          <View style={styles.total}>
            <Text preset="small">Total Payment</Text>
            <Text preset="heading">{rm(total)}</Text>
          </View>
          <Button
            text={`Checkout (${units})`}
            disabled={!units || props.busy}
            onPress={props.onCheckOut}
            style={styles.button}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // On a narrow phone the button has a row of its own.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  total: { flexGrow: 1, alignItems: 'flex-end' },
  button: { flexGrow: 1, paddingHorizontal: space.l },
});
