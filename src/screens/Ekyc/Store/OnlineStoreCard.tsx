import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';

interface Props {
  /** The screen that a tap opens. */
  screenName: RouteName;
  params?: object;
  /** Shown under the content. */
  description?: string;
  children: ReactNode;
}

/** A tile of the store. A tap opens the next screen at once. Two tiles share a row. */
export function OnlineStoreCard({ screenName, params, description, children }: Props) {
  const router = useRouter();
  return (
    <View style={styles.cell}>
      <Card onPress={() => router.open(screenName, { ...params })} style={styles.card}>
        {children}
        {description && (
          <Text preset="strong" center>
            {description}
          </Text>
        )}
      </Card>
    </View>
  );
}

export const CardGrid = ({ children }: { children: ReactNode }) => (
  <View style={styles.grid}>{children}</View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -space.s },
  cell: { width: '50%', padding: space.s },
  card: { aspectRatio: 1, alignItems: 'center', justifyContent: 'center', padding: space.m },
});
