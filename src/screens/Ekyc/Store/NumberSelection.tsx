import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { onlineStoreApi } from '#/api/onlineStoreApi';
import { Button } from '#/components/Button';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { isEsim, type OnlineStoreOrder } from './storeOrder';
import { StoreRows } from './StoreRows';
import { StoreScreen } from './StoreScreen';
import { useStoreList } from './useStoreList';

/** Asks for the number of the new line. */
export function NumberSelection() {
  const order = useParams<OnlineStoreOrder>();
  const router = useRouter();
  const package_type = order.packageType === 'prepaid' ? 'OP' : 'PP';
  const numbers = useStoreList(() => onlineStoreApi.getMSISDNNumberList({ package_type }), 15025);
  // When the list is refreshed, the same position stays selected, with its new number.
  const [index, setIndex] = useState<number>();
  const msisdn = numbers.rows[index ?? -1];
  const next = isEsim(order) ? 'MobileDevice' : 'DeliveryDetail';

  return (
    <StoreScreen
      upper="Select your"
      lower="Mobile Number"
      list={numbers}
      footer={
        <View style={styles.buttons}>
          <Button
            tx="Proceed"
            disabled={!msisdn}
            onPress={() => router.open(next, { ...order, msisdn })}
            style={styles.button}
          />
          <Button
            text="Refresh List"
            preset="secondary"
            onPress={() => void numbers.restart()}
            style={styles.button}
          />
        </View>
      }
    >
      <StoreRows
        label="Mobile Number"
        rows={numbers.rows.map((entry) => entry.msisdn)}
        value={index}
        onChange={setIndex}
      />
    </StoreScreen>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
});
