import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon } from '#/components/pictures/Icon';
import { IconDisc } from '#/components/pictures/IconDisc';
import type { IconName } from '#/images/icons';
import { Touchable } from './Button';
import { Text } from './Text';
import { radius, shadow, space, usePalette } from './theme';

export const Card = ({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) => (
  <View style={[styles.card, { backgroundColor: usePalette().surface }, style]}>{children}</View>
);

interface RowProps {
  title: string;
  subtitle?: string;
  /** What a screen reader says, where the texts are too little. */
  label?: string;
  icon?: IconName;
  /** Stands in place of the icon. */
  left?: ReactNode;
  right?: ReactNode;
  /** What a tap does, drawn at the end; it leads on unless it says otherwise. False where it acts on the spot. */
  sign?: IconName | false;
  /** Whether this one of several is chosen: a check stands in place of the arrow. */
  chosen?: boolean;
  /** The colour of the icon and the title, where a row warns. */
  color?: string;
  onPress?: () => void;
  disabled?: boolean;
}

/** A row of a menu or a list: icon, one or two lines, and an arrow when it leads somewhere. */
export function Row(props: RowProps) {
  const { title, subtitle, icon, left, right, sign = 'chevronRight', color } = props;
  const { onPress, disabled, chosen } = props;
  const end = chosen === undefined ? sign : chosen && 'check';
  const palette = usePalette();
  const content = (
    <>
      {left}
      {icon && <IconDisc name={icon} color={color} style={styles.icon} />}
      <View style={styles.texts}>
        <Text preset="strong" color={color}>
          {title}
        </Text>
        {subtitle ? <Text preset="small">{subtitle}</Text> : null}
      </View>
      {right}
      {onPress && !disabled && end && (
        <Icon name={end} size={18} color={chosen ? palette.accent : palette.inkFaint} />
      )}
    </>
  );
  return onPress ? (
    <Touchable
      label={props.label}
      onPress={onPress}
      disabled={disabled}
      style={styles.row}
      {...(chosen !== undefined && { role: 'radio', 'aria-checked': chosen })}
    >
      {content}
    </Touchable>
  ) : (
    <View style={styles.row}>{content}</View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: space.l,
    gap: space.m,
    borderRadius: radius.l,
    ...shadow,
  },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.s,
  },
  icon: { borderRadius: radius.m },
  texts: { flex: 1, gap: 2 },
});
