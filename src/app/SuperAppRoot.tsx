import { StyleSheet, View } from 'react-native';

import { Loader } from '#/components/Loader';
import { useAppSelector } from '#/hooks/store';
import { AppContainer } from './navigation/AppContainer';
import { OfflineNotice } from './overlays/OfflineNotice';

/** The app itself: the tree of screens, with what lies over all of them. */
export function SuperAppRoot() {
  const busy = useAppSelector((state) => state.root.globalLoader);
  return (
    <View style={styles.column}>
      <AppContainer />
      <OfflineNotice />
      <Loader loader={busy} />
    </View>
  );
}

const styles = StyleSheet.create({ column: { flex: 1 } });
