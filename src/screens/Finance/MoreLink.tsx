import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';

/** Says on a card that a tap tells more. */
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
