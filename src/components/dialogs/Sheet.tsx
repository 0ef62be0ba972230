import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton } from '#/components/Button';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { Overlay } from './Overlay';

interface Props {
  open: boolean;
  title?: string;
  /** Names a sheet without a title to a screen reader. */
  label?: string;
  onClose: () => void;
  /**
   * "tap": a tap beside the sheet closes it, and so do the back key and the cross. "backKey": only these two.
   * "cross": only the cross, for a sheet with typed text.
   */
  closedBy?: 'tap' | 'backKey' | 'cross';
  /** Keeps this height, in points. Otherwise the sheet is as high as its content. */
  height?: number;
  /** Stays above the content while that scrolls. */
  above?: ReactNode;
  footer?: ReactNode;
  /** False for content that reaches the edges. */
  padded?: boolean;
  children: ReactNode;
}

/** A sheet at the bottom of the window, where the thumb is: a cross, content that scrolls, and a footer. */
export function Sheet(props: Props) {
  const { open, title, label = title, onClose, closedBy = 'tap', above, footer, children } = props;
  const { padded = true } = props;
  const palette = usePalette();
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return (
    <Overlay
      open={open}
      place="bottom"
      onDismiss={closedBy === 'tap' ? onClose : undefined}
      onBack={closedBy === 'cross' ? null : onClose}
    >
      <View
        role="dialog"
        aria-modal
        aria-label={label}
        style={[
          styles.sheet,
          {
            height: props.height,
            maxHeight: window.height * 0.9,
            paddingBottom: bottom + space.l,
            backgroundColor: palette.surface,
          },
        ]}
      >
        <View style={styles.head}>
          {!!title && (
            <Text preset="heading" role="heading" style={styles.title}>
              {title}
            </Text>
          )}
          <IconButton icon="close" label="Close" onPress={onClose} />
        </View>
        {above && <View style={styles.fixed}>{above}</View>}
        <ScrollView
          style={[styles.scroll, props.height !== undefined && styles.grow]}
          contentContainerStyle={padded && styles.content}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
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
    width: '100%',
    flexShrink: 1,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingLeft: space.xl,
    paddingRight: space.s,
    paddingTop: space.m,
  },
  title: { flex: 1 },
  // As high as its content, until the sheet is full.
  scroll: { flexGrow: 0, flexShrink: 1 },
  // Keeps the footer at the lower edge.
  grow: { flexGrow: 1 },
  content: { gap: space.l, paddingHorizontal: space.xl, paddingVertical: space.s },
  fixed: { paddingHorizontal: space.xl, paddingBottom: space.s },
  footer: { paddingHorizontal: space.xl, paddingTop: space.m },
});
