import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';

/** The line "More details" on a card. The card itself handles the tap. */
export const MoreLink = ({ text, color = colors.accent }: { text: string; color?: string }) => (
  <View style={styles.more}>
    <Text preset="label" color={color}>
      {text}
    </Text>
    <Icon name="arrowRight" size={16} color={color} />
  </View>
);

const styles = StyleSheet.create({
  more: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
