import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon } from '#/components/pictures/Icon';
import { IconDisc } from '#/components/pictures/IconDisc';
import { useLargeType } from '#/hooks/useLargeType';
import type { IconName } from '#/images/icons';
import { Touchable } from './Button';
import { Text } from './Text';
import { radius, shadow, space, usePalette } from './theme';

interface CardProps {
  /** Makes the whole card a button. */
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Card({ onPress, disabled, style, children }: CardProps) {
  const look = [styles.card, { backgroundColor: usePalette().surface }, style];
  return onPress ? (
    <Touchable disabled={disabled} onPress={onPress} style={look}>
      {children}
    </Touchable>
  ) : (
    <View style={look}>{children}</View>
  );
}

interface RowProps {
  title: string;
  subtitle?: string;
  /** Read by a screen reader in place of the texts, where these say too little. */
  label?: string;
  icon?: IconName;
  /** Drawn in place of the icon. */
  left?: ReactNode;
  right?: ReactNode;
  /**
   * The icon at the end of the row. By default an arrow, if the row can be tapped. False for a row that acts at once and
   * opens no page.
   */
  sign?: IconName | false;
  /** For a choice of several: whether this row is chosen. A chosen row has a check in place of the arrow. */
  chosen?: boolean;
  /** The colour of the icon and the title, for a row that warns. */
  color?: string;
  onPress?: () => void;
  disabled?: boolean;
}

/** A row of a menu or a list: icon, one or two lines, and an arrow when it leads somewhere. */
export function Row(props: RowProps) {
  const { title, subtitle, icon, left, right, color } = props;
  const { onPress, disabled, chosen } = props;
  const { sign = onPress && !disabled && 'chevronRight' } = props;
  const end = chosen === undefined ? sign : chosen && 'check';
  const palette = usePalette();
  const isLarge = useLargeType();
  const content = (
    <>
      {left}
      {icon && <IconDisc name={icon} color={color} style={styles.icon} />}
      <View style={styles.texts}>
        <Text preset="strong" color={color}>
          {title}
        </Text>
        {subtitle ? <Text preset="small">{subtitle}</Text> : null}
        {isLarge && right && <View style={styles.below}>{right}</View>}
      </View>
      {!isLarge && right}
      {end && <Icon name={end} size={18} color={chosen ? palette.accent : palette.inkFaint} />}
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
  // With large letters the texts need the whole width.
  below: { alignSelf: 'flex-end' },
});
