import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IconName } from '#/images/icons';
import { Icon } from './Icon';
import { Text } from './Text';
import { colors, space } from './theme';

interface Props {
  icon?: IconName;
  /** A drawing in place of the icon. */
  picture?: (size: { width: number; height: number }) => ReactNode;
  title: string;
  text?: string;
  /** A way on, as a button. */
  children?: ReactNode;
}

/** What stands in place of a list that holds nothing. */
export const EmptyState = ({ icon, picture, title, text, children }: Props) => (
  <View style={[styles.state, picture && styles.drawn]}>
    {picture?.({ width: 200, height: 162 })}
    {icon && (
      <View style={styles.icon}>
        <Icon name={icon} size={40} color={colors.accent} />
      </View>
    )}
    <Text preset="heading" center>
      {title}
    </Text>
    {text && (
      <Text color={colors.inkSoft} center>
        {text}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  state: {
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.xxl * 2,
    paddingHorizontal: space.xl,
  },
  drawn: { paddingVertical: space.xl },
  icon: {
    width: 96,
    height: 96,
    borderRadius: 48,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accentSoft,
  },
});
