import { useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Text } from '#/components/Text';
import { useAnnounced } from '#/hooks/useAnnounced';
import { useText } from '#/hooks/useText';
import { watchReachability } from '#/platform/network';

/** Shows that there is no internet connection, below the screens and not over them. */
export function OfflineNotice() {
  const [isConnected, setConnected] = useState<boolean | null>(true);
  const { bottom } = useSafeAreaInsets();
  const translate = useText();
  useEffect(() => watchReachability(setConnected), []);
  useAnnounced(isConnected === false ? translate('NoInternet') : undefined);
  if (isConnected !== false) return null;

  const notch = Platform.OS === 'ios' && bottom > 0;
  return (
    <View
      role="alert"
      style={[
        styles.bar,
        notch ? { paddingTop: 5, paddingBottom: 18 } : { paddingBottom: bottom + 10 },
      ]}
    >
      <Text tx="NoInternet" preset="small" color="#FFFFFF" center />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingTop: 10,
    paddingHorizontal: 16,
    backgroundColor: '#B52424',
  },
});
