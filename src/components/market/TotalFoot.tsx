import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { space } from '#/components/theme';

interface Props {
  label: string;
  total: string;
  /** The button for the next step. With large letters, it gets a row of its own. */
  children: ReactNode;
}

/** The footer of a cart or a checkout: the total, and the button for the next step. */
export const TotalFoot = ({ label, total, children }: Props) => (
  <View style={styles.foot}>
    <View style={styles.part}>
      <Text preset="small">{label}</Text>
      <Text preset="title">{total}</Text>
    </View>
    <View style={styles.part}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.l,
    rowGap: space.s,
  },
  part: { flexGrow: 1 },
});
