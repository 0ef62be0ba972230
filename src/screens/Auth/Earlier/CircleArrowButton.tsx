import { StyleSheet } from 'react-native';

import { IconButton } from '#/components/Button';
import { colors } from '#/components/theme';
import type { TextKey } from '#/i18n/types';

interface Props {
  label: TextKey;
  onPress: () => void;
}

/** The round arrow that sends a form of the first generation. */
export const CircleArrowButton = ({ label, onPress }: Props) => (
  <IconButton
    icon="arrowRight"
    label={label}
    color={colors.onNavy}
    onPress={onPress}
    style={styles.circle}
  />
);

const styles = StyleSheet.create({
  circle: { alignSelf: 'center', borderRadius: 22, backgroundColor: colors.navy },
});
