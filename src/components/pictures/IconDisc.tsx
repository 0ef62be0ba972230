/*
 * Centres an `Icon` in a circle, with colours from the palette unless the caller gives others.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { usePalette } from '#/components/theme';
import { Icon, type IconProps } from './Icon';

/**
 * `size` is left out of the icon's props because here it means the disc.
 */
interface Props extends Omit<IconProps, 'size'> {
  size?: number;
  iconSize?: number;
  ground?: string;
  /** May replace the round corners. */
  style?: StyleProp<ViewStyle>;
}

/** An icon on a tinted background of its own. */
export function IconDisc(props: Props) {
  const colors = usePalette();
  const { size = 40, iconSize, ground, color, style, ...icon } = props;
  const disc = {
    width: size,
    height: size,
    borderRadius: size / 2,
    backgroundColor: ground ?? colors.accentSoft,
  };
  // By default the icon is half as large as the disc: 20 in 40. `style` comes last, so it can
  // override the disc.
  return (
    <View style={[styles.disc, disc, style]}>
      <Icon {...icon} color={color ?? colors.accentInk} size={iconSize ?? size / 2} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center' },
});
