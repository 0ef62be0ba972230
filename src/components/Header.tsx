import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { IconButton } from './Button';
import { Text } from './Text';
import { colors, headerGradient, radius, space, type ThemeColorSet, touch } from './theme';

export interface HeaderProps {
  tx?: TextKey;
  title?: string;
  /** The ground: the page itself, a navy bar, or the gradient of the operator's screens. */
  band?: 'none' | 'solid' | 'gradient';
  /** Goes one step back unless it says otherwise; false leaves the arrow out. */
  back?: false | (() => void);
  left?: ReactNode;
  right?: ReactNode;
  /** Stands under the title row, on the same ground. */
  below?: ReactNode;
  appColors?: ThemeColorSet | null;
}

/** The head of a screen, under the status bar. Every named header of the app is a preset of it. */
export function Header(props: HeaderProps) {
  const { tx, title, band = 'solid', back, left, right, below, appColors } = props;
  const router = useRouter();
  const translate = useText();
  const { top } = useSafeAreaInsets();
  const ink = band === 'none' ? colors.ink : colors.onNavy;
  const ground = (appColors?.curvedViewGradient as [string, string]) ?? headerGradient;

  const content = (
    <>
      <View style={styles.row}>
        {back !== false && (
          <IconButton
            icon="chevronLeft"
            color={ink}
            label={translate('Back')}
            onPress={back ?? router.back}
          />
        )}
        {left}
        <Text
          tx={tx}
          preset="heading"
          color={ink}
          numberOfLines={1}
          role="heading"
          style={styles.title}
        >
          {title}
        </Text>
        {right ?? (back !== false && !left && <View style={styles.balance} />)}
      </View>
      {below}
    </>
  );

  const style = [styles.header, { paddingTop: top + space.s }, band !== 'none' && styles.band];
  return band === 'gradient' ? (
    <LinearGradient colors={ground} style={style}>
      {content}
    </LinearGradient>
  ) : (
    <View style={[style, band === 'solid' && styles.solid]}>{content}</View>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space.s, paddingBottom: space.s },
  band: { borderBottomLeftRadius: radius.l, borderBottomRightRadius: radius.l },
  solid: { backgroundColor: colors.navy },
  row: { minHeight: touch, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, textAlign: 'center' },
  balance: { width: touch },
});
