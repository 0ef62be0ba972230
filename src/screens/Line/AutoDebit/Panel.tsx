import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { IconDisc } from '#/components/pictures/IconDisc';
import { colors } from '#/components/theme';

const looks = {
  success: { name: 'check', color: colors.success, ground: colors.successSoft },
  warning: { name: 'warning', color: colors.warning, ground: colors.warningSoft },
  failure: { name: 'close', color: colors.danger, ground: colors.dangerSoft },
} as const;

interface Props {
  look: keyof typeof looks;
  title: string;
  text?: string;
  busy?: boolean;
  /** The buttons. */
  children: ReactNode;
}

/** A screen that shows only a question or a result. */
export const Panel = ({ look, title, text, busy, children }: Props) => (
  <Screen busy={busy} statusBar="dark" footer={children}>
    <View style={styles.middle}>
      <EmptyState
        picture={() => <IconDisc {...looks[look]} size={112} iconSize={56} />}
        title={title}
        text={text}
      />
    </View>
  </Screen>
);

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
