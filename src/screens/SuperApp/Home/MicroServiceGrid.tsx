import { StyleSheet } from 'react-native';

import type { ServiceTile } from '#/api/superAppApi';
import { SideScroll } from '#/components/lists/SideScroll';
import { space } from '#/components/theme';
import { ServiceTiles } from './ServiceTiles';
import { tileTarget } from './tileTarget';
import { useOpenTarget } from './useVisitor';

/** The tiles that open the app's services, in the operator's order. */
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
