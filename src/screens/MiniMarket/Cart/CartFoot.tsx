import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { rm } from '#/utils/values';

interface Props {
  /** Ticks mean removal. */
  editing: boolean;
  allTicked: boolean;
  /** What is ticked: how many pieces, and what they cost. */
  units: number;
  total: number;
  /** More has been tapped than the market knows of. */
  busy: boolean;
  onTickAll: () => void;
  onCheckOut: () => void;
  onRemove: () => void;
}

/** Under the cart: all of it, what it comes to, and on to the checkout. */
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
