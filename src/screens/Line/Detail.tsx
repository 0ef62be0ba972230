import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { TextKey } from '#/i18n/types';

interface Props {
  tx: TextKey;
  value?: string | number;
  large?: boolean;
  /** Shown beside the value. */
  right?: ReactNode;
}

/** A value under its name. */
export const Detail = ({ tx, value, large, right }: Props) => (
  <View style={large ? styles.large : styles.detail}>
    <Text tx={tx} preset="small" />
    <View style={styles.value}>
      <Text preset={large ? 'figure' : 'strong'}>{value}</Text>
      {right}
    </View>
  </View>
);

const styles = StyleSheet.create({
  detail: { flex: 1, gap: 2 },
  // Keeps its width. A button without enough room beside it wraps to the next row.
  large: { flexGrow: 1, gap: 2 },
  value: { flexDirection: 'row', alignItems: 'center' },
});
