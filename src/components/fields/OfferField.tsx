import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { fieldStyles } from './fieldStyles';

interface Props {
  tx: TextKey;
  /** The chosen offer. Without it, the field shows its placeholder. */
  name?: string;
  price?: string;
  placeholder?: string;
  disabled?: boolean;
  /** Opens the list of offers. */
  onPress: () => void;
}

/** A field whose choice is made on another screen: a pack, a deal, a plan. */
export function OfferField({ tx, name, price, placeholder, disabled, onPress }: Props) {
  const translate = useText();
  const palette = usePalette();
  const title = translate(tx);
  return (
    <Touchable disabled={disabled} onPress={onPress} style={fieldStyles.field}>
      <Text preset="label">{title}</Text>
      <View
        style={[
          fieldStyles.box,
          styles.box,
          { backgroundColor: palette.field, borderColor: palette.edge },
        ]}
      >
        <View style={styles.offer}>
          <Text color={name ? palette.ink : palette.inkFaint} style={styles.name}>
            {name ?? placeholder ?? title}
          </Text>
          {price && <Text preset="strong">{price}</Text>}
        </View>
        <Icon name="chevronRight" size={20} color={palette.inkSoft} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { paddingVertical: space.s },
  // The price of an offer with a long name is drawn below it.
  offer: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.s,
  },
  name: { flexGrow: 1, flexShrink: 1, fontSize: 16 },
});
