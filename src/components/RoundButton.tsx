import { StyleSheet } from 'react-native';

import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { IconButton } from './Button';
import { radius, shadow, usePalette } from './theme';

interface Props {
  icon: IconName;
  /** What the button does, for a screen reader. */
  label: TextKey;
  disabled?: boolean;
  onPress?: () => void;
}

/** The main button of a short form: a sign in a circle, at the lower right. */
export function RoundButton(props: Props) {
  const { accent, onNavy } = usePalette();
  return (
    <IconButton
      {...props}
      size={26}
      color={onNavy}
      style={[styles.circle, { backgroundColor: accent }]}
    />
  );
}

const styles = StyleSheet.create({
  circle: { width: 56, height: 56, borderRadius: radius.pill, alignSelf: 'flex-end', ...shadow },
});
