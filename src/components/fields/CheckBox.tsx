import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { space, usePalette } from '#/components/theme';

interface Props {
  label: string;
  checked: boolean;
  disabled?: boolean;
  /** Draws the tick in red, for what is ticked to be deleted. */
  danger?: boolean;
  onChange: (checked: boolean) => void;
  /** Drawn beside the box. It may contain links. */
  children?: ReactNode;
}

export function CheckBox({ label, checked, disabled, danger, onChange, children }: Props) {
  const palette = usePalette();
  const color = danger ? palette.danger : palette.accent;
  const filled = { borderColor: color, backgroundColor: color };
  return (
    <View style={styles.row}>
      <Touchable
        role="checkbox"
        aria-checked={checked}
        label={label}
        disabled={disabled}
        onPress={() => onChange(!checked)}
        style={styles.target}
      >
        <View style={[styles.box, { borderColor: palette.inkFaint }, checked && filled]}>
          {checked && <Icon name="check" size={16} color={palette.onNavy} pen={2.5} />}
        </View>
      </Touchable>
      {children && <View style={styles.text}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  target: { width: 44, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 24,
    height: 24,
    borderRadius: 6,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { flex: 1 },
});
