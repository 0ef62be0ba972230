import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';

/** The line "More details" on a card. The card itself handles the tap. */
export const MoreLink = ({ text }: { text: string }) => (
  <View style={styles.more}>
    <Text preset="label" color={colors.accent}>
      {text}
    </Text>
    <Icon name="arrowRight" size={16} color={colors.accent} />
  </View>
);

const styles = StyleSheet.create({
  more: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
