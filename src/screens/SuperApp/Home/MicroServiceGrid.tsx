import { StyleSheet } from 'react-native';

import type { ServiceTile } from '#/api/superAppApi';
import { SideScroll } from '#/components/lists/SideScroll';
import { space } from '#/components/theme';
import { ServiceTiles } from './ServiceTiles';
import { tileTarget } from './tileTarget';
import { useOpenTarget } from './useVisitor';

/** The ways into the app's services, as the operator arranges them. */
export function MicroServiceGrid({ tiles }: { tiles?: ServiceTile[] }) {
  const openTarget = useOpenTarget();
  return (
    <SideScroll contentContainerStyle={styles.row}>
      <ServiceTiles
        tiles={tiles}
        onPress={({ route }) => openTarget((visitor) => tileTarget(route, visitor))}
      />
    </SideScroll>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: space.s },
});
