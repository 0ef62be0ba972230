import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton } from '#/components/Button';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { Overlay } from './Overlay';

interface Props {
  open: boolean;
  title: string;
  /** Called by the cross and the back key. A tap beside the sheet does not close it, so that typed text isn't lost. */
  onClose: () => void;
  footer?: ReactNode;
  children: ReactNode;
}

/** A short form in a sheet over the screen. */
export function FormSheet({ open, title, onClose, footer, children }: Props) {
  const palette = usePalette();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return (
    <Overlay open={open} onBack={onClose} place="bottom">
      <View
        role="dialog"
        aria-modal
        aria-label={title}
        style={[
          styles.sheet,
          {
            maxHeight: height * 0.9,
            paddingBottom: bottom + space.l,
            backgroundColor: palette.surface,
          },
        ]}
      >
        <View style={styles.head}>
          <Text preset="heading" role="heading" style={styles.title}>
            {title}
          </Text>
          <IconButton icon="close" label="Close" onPress={onClose} />
        </View>
        <ScrollView
          style={styles.scroll}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </ScrollView>
        {footer && <View style={styles.footer}>{footer}</View>}
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  // Above the keyboard there may be less room than `maxHeight`.
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.xl,
    paddingRight: space.s,
    paddingTop: space.m,
  },
  title: { flex: 1 },
  // As high as its content, until the sheet is full.
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.l, paddingHorizontal: space.xl, paddingVertical: space.s },
  footer: { paddingHorizontal: space.xl, paddingTop: space.m },
});
