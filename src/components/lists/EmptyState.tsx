import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import type { IconName } from '#/images/icons';

interface Props {
  icon?: IconName;
  /** A drawing in place of the icon. */
  picture?: (size: { width: number; height: number }) => ReactNode;
  title: string;
  text?: string;
  /** A button for what the user can do next. */
  children?: ReactNode;
}

/** Shown in place of an empty list. */
export const EmptyState = ({ icon, picture, title, text, children }: Props) => {
  const colors = usePalette();
  return (
    <View style={[styles.state, picture && styles.drawn]}>
      {picture?.({ width: 200, height: 162 })}
      {icon && <IconDisc name={icon} size={96} iconSize={40} />}
      <SectionTitle center>{title}</SectionTitle>
      {text && (
        <Text color={colors.inkSoft} center>
          {text}
        </Text>
      )}
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  state: {
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.xxl * 2,
    paddingHorizontal: space.xl,
  },
  drawn: { paddingVertical: space.xl },
});
