import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';

interface Props {
  tx: TextKey;
  /** What was chosen; without it the field asks for a choice. */
  name?: string;
  price?: string;
  placeholder?: string;
  error?: string;
  disabled?: boolean;
  /** The way to the list of offers. */
  onPress: () => void;
}

/** A field whose choice is made on a screen of its own: a pack, a deal, a plan. */
export function OfferField({ tx, name, price, placeholder, error, disabled, onPress }: Props) {
  const translate = useText();
  const palette = usePalette();
  const title = translate(tx);
  const shown = name ?? placeholder ?? title;
  return (
    <View style={styles.field}>
      <Text preset="label">{title}</Text>
      <Touchable
        label={`${title}: ${[shown, price, error].filter(Boolean).join(', ')}`}
        disabled={disabled}
        onPress={onPress}
        style={[
          styles.box,
          { backgroundColor: palette.field, borderColor: palette.edge },
          error ? { borderColor: palette.danger } : undefined,
        ]}
      >
        <Text color={name ? palette.ink : palette.inkFaint} style={styles.name}>
          {shown}
        </Text>
        {price && <Text preset="strong">{price}</Text>}
        <Icon name="chevronRight" size={20} color={palette.inkSoft} />
      </Touchable>
      {error && (
        <Text preset="small" color={palette.danger} role="alert">
          {error}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  box: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.m,
    borderWidth: 1,
  },
  name: { flex: 1, fontSize: 16 },
});
