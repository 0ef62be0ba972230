import type { ReactNode, Ref } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Button } from '#/components/Button';
import { Screen } from '#/components/frames/Screen';
import { space } from '#/components/theme';
import { useTask } from '#/hooks/useTask';
import type { TextKey } from '#/i18n/types';
import { refreshLines } from '#/store/lines';

/** What another screen asks the tab for; it is used once. */
export interface Handed {
  msisdn?: string;
  favouriteAmount?: number;
}

/** What the tab gives to each of its segments. */
export interface SegmentProps {
  header: ReactNode;
  handed: Handed;
  /** The profiles of the person's lines. */
  lines: SubscriberLine[];
}

/** A button at the foot. */
export interface Way {
  tx: TextKey;
  onPress: () => void;
  disabled?: boolean;
}

interface Props extends Pick<SegmentProps, 'header'> {
  busy: boolean;
  scroller?: Ref<ScrollView>;
  /** What the segment is for. */
  action?: Way;
  /** Another way on beside it: a history, a top-up of another kind. */
  aside?: Way;
  children: ReactNode;
}

/** The frame of a segment: the head of the tab, a pull that reads the lines anew, and the buttons. */
export function SegmentScreen({ action, aside, children, ...screen }: Props) {
  const [refresh, refreshing] = useTask(() => refreshLines());
  return (
    <Screen
      {...screen}
      refreshing={refreshing}
      onRefresh={refresh}
      footer={
        action && (
          <View style={styles.ways}>
            {aside && <Button {...aside} small preset="secondary" style={styles.aside} />}
            <Button {...action} icon="arrowRight" style={styles.action} />
          </View>
        )
      }
    >
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  // With large type one stands over the other.
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  aside: { flexGrow: 2, paddingHorizontal: space.s },
  action: { flexGrow: 3 },
});
