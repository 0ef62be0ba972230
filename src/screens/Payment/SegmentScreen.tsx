import type { ReactNode, Ref } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Button } from '#/components/Button';
import { Screen } from '#/components/frames/Screen';
import { space } from '#/components/theme';
import { useTask } from '#/hooks/useTask';
import type { TextKey } from '#/i18n/types';
import { refreshLines } from '#/store/lines';

/** What another screen has passed to the tab. Used once. */
export interface Handed {
  msisdn?: string;
  favouriteAmount?: number;
}

/** What the tab passes to each segment. */
export interface SegmentProps {
  header: ReactNode;
  handed: Handed;
  /** The profiles of the user's lines. */
  lines: SubscriberLine[];
}

/** A button at the foot. */
export interface FootButton {
  tx: TextKey;
  onPress: () => void;
  disabled?: boolean;
}

interface Props extends Pick<SegmentProps, 'header'> {
  busy: boolean;
  scroller?: Ref<ScrollView>;
  /** The main button. */
  action?: FootButton;
  /** A second button, for example to a history. */
  aside?: FootButton;
  children: ReactNode;
}

/** The frame of a segment: the tab's header, pull to refresh, and the buttons. */
export function SegmentScreen({ action, aside, children, ...screen }: Props) {
  const [refresh, refreshing] = useTask(() => refreshLines(), { reads: true });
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
  // With large type there is one button below the other.
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  aside: { flexGrow: 2, paddingHorizontal: space.s },
  action: { flexGrow: 3 },
});
