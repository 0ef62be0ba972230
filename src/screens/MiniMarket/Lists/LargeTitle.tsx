import { StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import type { TextKey } from '#/i18n/types';

/** The title of a list, on a line of its own under the arrow. */
export const LargeTitle = ({ tx, title }: { tx?: TextKey; title?: string }) => (
  <Text tx={tx} preset="title" role="heading" numberOfLines={2} style={styles.title}>
    {title}
  </Text>
);

const styles = StyleSheet.create({ title: { paddingHorizontal: space.s } });
