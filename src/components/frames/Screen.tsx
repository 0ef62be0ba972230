import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Loader } from '#/components/dialogs/Loader';
import { StoreAlerts, type StoreAlertsProps } from '#/components/dialogs/StoreAlerts';
import { Toast } from '#/components/dialogs/Toast';
import { Spinner } from '#/components/lists/Spinner';
import { radius, shadow, space, ToneProvider, tones } from '#/components/theme';
import { useInFront } from '#/hooks/useInFront';
import type { TextKey } from '#/i18n/types';
import { AboveKeyboard } from './AboveKeyboard';
import { AppStatusBar } from './AppStatusBar';
import { useFooter } from './footer';
import { PullToRefresh } from './PullToRefresh';

interface Props {
  header?: ReactNode;
  /** Shows the full-screen indicator; a "light" one under the header lets the person go on. */
  busy?: boolean | 'light';
  /** "dark" for a screen whose top is light. A `Header` sees to that by itself. */
  statusBar?: 'dark' | 'light';
  /** False when the content scrolls by itself, as a list does. */
  scroll?: boolean;
  /** Lets a form bring what is wrong into view. */
  scroller?: Ref<ScrollView>;
  refreshing?: boolean;
  onRefresh?: () => void;
  /** Stays at the bottom, where the thumb is. */
  footer?: ReactNode;
  /** A short word over the middle of the screen, in a market at its lower edge, for as long as it is given. */
  toast?: TextKey | (string & {}) | false;
  /** What follows the OK of a success dialog of the store. */
  onSuccess?: () => void;
  /** Dialogs of the store that differ from the standard ones. */
  alerts?: StoreAlertsProps;
  /** The look of a market in place of the app's own. */
  tone?: keyof typeof tones;
  /** A ground of its own, which the footer then shares. */
  background?: string;
  /** False lets the content reach the edges. */
  padded?: boolean;
  children?: ReactNode;
}

/** The frame of a screen: status bar, head, scrolling content, foot, indicator and store dialogs. */
export function Screen(props: Props) {
  const { header, busy = false, statusBar, scroll = true, footer, children, padded = true } = props;
  const { refreshing = false, onRefresh, onSuccess, alerts, tone = 'app' } = props;
  const palette = tones[tone];
  const { background: own, scroller } = props;
  const background = own ?? palette.page;
  const focused = useInFront();
  const measureFooter = useFooter(focused);
  const { bottom } = useSafeAreaInsets();
  const content = [styles.content, padded && styles.padded, padded && styles.narrow];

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
            // A browser's keyboard scrolls only what it can reach.
            tabIndex={0}
            style={styles.screen}
            contentContainerStyle={[content, { paddingBottom: bottom + space.xl }]}
            keyboardShouldPersistTaps="handled"
            refreshControl={
              onRefresh && <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />
            }
          >
            {children}
          </ScrollView>
        ) : (
          <View style={[styles.screen, content]}>{children}</View>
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
              background !== palette.page && { backgroundColor: background, borderTopWidth: 0 },
            ]}
          >
            <View style={[styles.foot, styles.narrow]}>{footer}</View>
          </View>
        )}
        {props.toast && <Toast low={tone !== 'app'} tx={props.toast} />}
        {/* A covered screen stays mounted: its overlays must not lie over the screen in front. */}
        {focused && <Loader loader={busy === true} />}
        {focused && <StoreAlerts onSuccess={onSuccess} {...alerts} />}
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
  foot: { gap: space.m },
  // On a tablet a label and its value stay together.
  narrow: { width: '100%', maxWidth: 640, alignSelf: 'center' },
});
