import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Pressable } from '#/components/Pressable';
import { space, touch, usePalette } from '#/components/theme';

interface Props {
  label: string;
  checked: boolean;
  disabled?: boolean;
  /** Draws a circle in place of the square. */
  round?: boolean;
  /** Draws the tick in red, for what is ticked to be deleted. */
  danger?: boolean;
  onChange: (checked: boolean) => void;
  /** Drawn beside the box. A tap on the words counts, too, except on a link in them. */
  children?: ReactNode;
  /** Only a tap on the box itself counts. */
  boxOnly?: boolean;
}

export function CheckBox(props: Props) {
  const { label, checked, disabled, round, danger, onChange, children, boxOnly } = props;
  const palette = usePalette();
  const change = () => onChange(!checked);
  const color = danger ? palette.danger : palette.accent;
  const filled = { borderColor: color, backgroundColor: color };
  return (
    <View style={styles.row}>
      <Touchable
        role="checkbox"
        aria-checked={checked}
        label={label}
        disabled={disabled}
        onPress={change}
        style={styles.target}
      >
        <View
          style={[
            styles.box,
            round && styles.round,
            { borderColor: palette.inkFaint },
            checked && filled,
          ]}
        >
          {checked && <Icon name="check" size={16} color={palette.onNavy} pen={2.5} />}
        </View>
      </Touchable>
      {children && (
        <Pressable
          // A screen reader and a keyboard use the box.
          accessible={false}
          tabIndex={-1}
          disabled={disabled || boxOnly}
          onPress={change}
          style={styles.text}
        >
          {children}
        </Pressable>
      )}
    </View>
  );
}

/** The width of the target on each side of the box. */
export const besideBox = (touch - 24) / 2;

const styles = StyleSheet.create({
  // Puts the box itself, not its target, on the edge of the page.
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginLeft: -besideBox },
  target: { width: touch, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 24,
    height: 24,
    borderRadius: 6,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  round: { borderRadius: 12 },
  text: { flex: 1 },
});
