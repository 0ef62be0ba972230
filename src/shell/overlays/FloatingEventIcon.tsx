import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Touchable } from '#/components/Button';
import { useFooterHeight } from '#/components/frames/footer';
import { Icon } from '#/components/pictures/Icon';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';

interface Props {
  shouldShowFloatingEventIcon: boolean;
  /** An object-storage key or an address. Without it the icon is a gift. */
  source?: string;
  text: string;
  showText?: boolean;
  /** The distance from the lower edge of the screen. */
  offset: number;
  onPress: () => void;
}

/** Keeps the lowest icon above the tab bar. */
const clear = 16;

/** A round button that floats over every screen and leads to an event. */
export function FloatingEventIcon(props: Props) {
  const { shouldShowFloatingEventIcon, source, text, showText = true, offset, onPress } = props;
  const { bottom } = useSafeAreaInsets();
  const footer = useFooterHeight();
  if (!shouldShowFloatingEventIcon) return null;
  return (
    <Touchable
      label={text}
      onPress={onPress}
      style={[styles.place, { bottom: Math.max(bottom, footer) + offset + clear }]}
    >
      {source ? (
        <Picture source={source} style={styles.icon} />
      ) : (
        <View style={[styles.icon, styles.gift]}>
          <Icon name="gift" color="#FFFFFF" size={26} />
        </View>
      )}
      {showText && (
        <View style={styles.label}>
          <Text preset="tiny">{text}</Text>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: space.s, width: 92, alignItems: 'center' },
  icon: { width: 52, height: 52, borderRadius: 26, overflow: 'hidden', ...shadow },
  gift: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#E5484D' },
  label: {
    marginTop: -8,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
    ...shadow,
  },
});
