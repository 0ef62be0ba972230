import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { radius, space, touch, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { TextField } from './TextField';

interface Props extends ComponentProps<typeof TextField> {
  /** Opens the page with the search. Without it, the user types here. */
  onOpen?: () => void;
}

/** The round white field of every search. */
export function SearchField({ onOpen, placeholder, ...input }: Props) {
  const translate = useText();
  const palette = usePalette();
  const hint = placeholder ?? translate('Search');
  if (!onOpen) {
    return (
      <TextField
        round
        icon="search"
        placeholder={hint}
        autoCorrect={false}
        returnKeyType="search"
        {...input}
      />
    );
  }
  const look = { backgroundColor: palette.surface, borderColor: palette.edge };
  return (
    <Touchable onPress={onOpen} style={[styles.box, look]}>
      <Icon name="search" size={20} color={palette.inkSoft} />
      <Text color={palette.inkFaint} numberOfLines={1}>
        {hint}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
});
