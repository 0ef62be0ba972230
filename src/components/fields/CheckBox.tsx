import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { colors, space } from '#/components/theme';

interface Props {
  label: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  /** Stands beside the box; it may hold links of its own. */
  children: ReactNode;
}

export const CheckBox = ({ label, checked, onChange, children }: Props) => (
  <View style={styles.row}>
    <Touchable
      role="checkbox"
      aria-checked={checked}
      label={label}
      onPress={() => onChange(!checked)}
      style={styles.target}
    >
      <View style={[styles.box, checked && styles.checked]}>
        {checked && <Icon name="check" size={16} color={colors.onNavy} pen={2.5} />}
      </View>
    </Touchable>
    <View style={styles.text}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  target: { width: 44, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 24,
    height: 24,
    borderRadius: 6,
    borderWidth: 1.5,
    borderColor: colors.inkFaint,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { backgroundColor: colors.accent, borderColor: colors.accent },
  text: { flex: 1 },
});
