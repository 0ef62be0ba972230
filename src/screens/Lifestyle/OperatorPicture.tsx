import { StyleSheet, View } from 'react-native';

import type { BillerOperator } from '#/api/lifestyleApi';
import { Picture } from '#/components/pictures/Picture';
import { colors, radius } from '#/components/theme';

export const logoOf = (operator?: BillerOperator) => operator?.pictureURL || operator?.imageURL;

/** The logo of a biller, whole, on white. */
export const OperatorPicture = ({ operator }: { operator?: BillerOperator }) => (
  <View style={styles.frame}>
    <Picture source={logoOf(operator)} otherwise="bill" fit="contain" style={styles.picture} />
  </View>
);

const styles = StyleSheet.create({
  frame: { padding: 6, borderRadius: radius.m, backgroundColor: colors.surface },
  picture: { width: 48, height: 48 },
});
