import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { TextField } from '#/components/fields/TextField';
import { space } from '#/components/theme';

/** Bills take no code yet. */
export const PromotionCodeBox = () => (
  <Card>
    <View style={styles.row}>
      <View style={styles.field}>
        <TextField title="Enter Promotion Code" placeholder="Enter Promotion Code" />
      </View>
      <Button text="Apply" disabled />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: space.m },
  field: { flex: 1 },
});
