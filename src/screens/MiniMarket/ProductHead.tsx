import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton, Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { radius, shadow, space, touch, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';

interface Props {
  /** True over the pictures, where the header is transparent. Elsewhere it is a white bar. */
  overPictures: boolean;
  onChat?: () => void;
}

/** The header of a product's page, with buttons to the search, the merchant's chat and the cart. */
export function ProductHead({ overPictures, onChat }: Props) {
  const router = useRouter();
  const palette = usePalette();
  const { top } = useSafeAreaInsets();
  const inCart = useAppSelector((state) => state.root.miniMarketCartCounter);
  const ink = overPictures ? palette.onNavy : palette.ink;
  const disc = [styles.disc, overPictures ? styles.glass : { borderColor: palette.line }];

  return (
    <View
      style={[
        styles.head,
        { paddingTop: top + space.s },
        !overPictures && [styles.bar, { backgroundColor: palette.surface }],
      ]}
    >
      <IconButton icon="chevronLeft" label="Back" color={ink} onPress={router.back} style={disc} />
      <Touchable onPress={() => router.push('Search')} style={[styles.search, ...disc]}>
        <Icon name="search" size={18} color={ink} />
        <Text tx="Search" color={ink} />
      </Touchable>
      <IconButton
        icon="chat"
        label="Chat"
        color={ink}
        onPress={onChat}
        disabled={!onChat}
        style={disc}
      />
      <IconButton
        icon="cart"
        label="Cart"
        color={ink}
        count={inCart}
        onPress={() => router.open('Cart')}
        style={disc}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: space.s, paddingHorizontal: space.m, paddingBottom: space.s },
  bar: { ...shadow },
  disc: { height: touch, borderRadius: radius.pill, borderWidth: 1, borderColor: 'transparent' },
  glass: { backgroundColor: 'rgba(60, 68, 78, 0.8)' },
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
  },
});
