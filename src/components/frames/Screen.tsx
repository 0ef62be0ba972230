import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Loader } from '#/components/dialogs/Loader';
import { StoreAlerts, type StoreAlertsProps } from '#/components/dialogs/StoreAlerts';
import { Toast } from '#/components/dialogs/Toast';
import { Spinner } from '#/components/lists/Spinner';
import { column, radius, shadow, space, ToneProvider, tones } from '#/components/theme';
import { useInFront } from '#/hooks/useInFront';
import type { Wording } from '#/i18n/types';
import { AboveKeyboard } from './AboveKeyboard';
import { AppStatusBar } from './AppStatusBar';
import { useFooter } from './footer';
import { PullToRefresh } from './PullToRefresh';
import { InColumn } from './useBeside';

interface Props {
  header?: ReactNode;
  /** True shows the full-screen indicator. "light" shows a spinner under the header, and the user can go on. */
  busy?: boolean | 'light';
  /** "dark" for a screen whose top is light. Not needed with a `Header`, which sets the status bar itself. */
  statusBar?: 'dark' | 'light';
  /** False for content that scrolls by itself, such as a list. */
  scroll?: boolean;
  /** For a form that scrolls to its first error. */
  scroller?: Ref<ScrollView>;
  /** Called with the distance that the content is scrolled down. */
  onScroll?: (offset: number) => void;
  refreshing?: boolean;
  onRefresh?: () => void;
  /** Stays at the bottom, where the thumb is. */
  footer?: ReactNode;
  /** Draws the footer as a bar of this colour, without a line above it. */
  footerGround?: string;
  /** A short message, shown as long as it is set: over the middle of the screen, in a market at its lower edge. */
  toast?: Wording | false;
  /** Dialogs of the store that differ from the standard ones. */
  alerts?: StoreAlertsProps;
  /** Chooses the colours: the app's own or those of a market. */
  tone?: keyof typeof tones;
  /** Replaces the background of the screen and of its footer. */
  background?: string;
  /** False lets the content reach the edges. */
  padded?: boolean;
  children?: ReactNode;
}

/** The frame of a screen: status bar, header, scrolling content, footer, busy indicator and store dialogs. */
export function Screen(props: Props) {
  const { header, busy = false, statusBar, scroll = true, footer, children, padded = true } = props;
  const { refreshing = false, onRefresh, onScroll, alerts, tone = 'app' } = props;
  const palette = tones[tone];
  const { background: own, scroller } = props;
  const background = own ?? palette.page;
  const barGround = props.footerGround ?? background;
  const focused = useInFront();
  const measureFooter = useFooter(focused);
  const { bottom } = useSafeAreaInsets();
  const content = [styles.content, padded && styles.padded];

  return (
    <ToneProvider value={palette}>
      <AboveKeyboard style={[styles.screen, { backgroundColor: background }]}>
        {focused && <AppStatusBar style={statusBar} />}
        {header}
        {busy === 'light' && (
          <View style={styles.light}>
            <Spinner style={[styles.disc, { backgroundColor: palette.surface }]} />
          </View>
        )}
        {scroll ? (
          <ScrollView
            ref={scroller}
            // In a browser, the keyboard scrolls only an area that can have the focus.
            tabIndex={0}
            role="main"
            style={styles.screen}
            contentContainerStyle={[content, column, { paddingBottom: bottom + space.xl }]}
            keyboardShouldPersistTaps="handled"
            onScroll={({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y)}
            scrollEventThrottle={16}
            refreshControl={
              onRefresh && <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />
            }
          >
            <InColumn value={!padded}>{children}</InColumn>
          </ScrollView>
        ) : (
          <View role="main" style={[styles.screen, content, padded && column]}>
            {children}
          </View>
        )}
        {footer && (
          <View
            onLayout={measureFooter}
            style={[
              styles.footer,
              {
                paddingBottom: bottom + space.m,
                backgroundColor: palette.surface,
                borderTopColor: palette.line,
              },
              (props.footerGround || background !== palette.page) && {
                backgroundColor: barGround,
                borderTopWidth: 0,
              },
            ]}
          >
            <View style={[column, styles.foot]}>{footer}</View>
          </View>
        )}
        {props.toast && <Toast low={tone !== 'app'} tx={props.toast} />}
        {/* A covered screen stays mounted: its overlays must not lie over the screen in front. */}
        {focused && <Loader loader={busy === true} />}
        {focused && <StoreAlerts {...alerts} />}
      </AboveKeyboard>
    </ToneProvider>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1 },
  padded: { padding: space.l, gap: space.l },
  light: { height: 0, alignItems: 'center', zIndex: 1, pointerEvents: 'none' },
  disc: { padding: space.s, borderRadius: radius.pill, ...shadow },
  footer: {
    paddingHorizontal: space.l,
    paddingTop: space.m,
    borderTopWidth: 1,
  },
  // The footer's own padding is outside the column.
  foot: { gap: space.m, maxWidth: column.maxWidth - 2 * space.l },
});
