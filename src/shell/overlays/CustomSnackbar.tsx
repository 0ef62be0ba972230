import { StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import { fonts, ThemePalette } from '#/components/theme';
import { useAnnounced } from '#/hooks/useAnnounced';
import { useText } from '#/hooks/useText';
import { DropIn } from './DropIn';

interface Props {
  /** How many games the user has not played yet. */
  count: number;
  duration: number;
  isOpen: boolean;
  clicked: () => void;
  isClosed: () => void;
}

/** Shows that there are games to play, and leads to them. */
export function CustomSnackbar({ count, isOpen, ...way }: Props) {
  const text = useText()('numberOfFlips', { x: count });
  useAnnounced(isOpen ? text : undefined);
  if (!isOpen) return null;
  return (
    <DropIn ink="#FFFFFF" style={styles.banner} {...way}>
      <Text color="#FFFFFF" style={styles.text}>
        {text}
      </Text>
    </DropIn>
  );
}

const styles = StyleSheet.create({
  banner: { backgroundColor: ThemePalette.activeBlue, opacity: 0.95 },
  text: { ...fonts.bold, fontSize: 18, lineHeight: 24 },
});
