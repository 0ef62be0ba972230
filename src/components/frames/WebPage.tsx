import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '#/components/Button';
import { EmptyState } from '#/components/lists/EmptyState';
import { Spinner } from '#/components/lists/Spinner';
import { colors } from '#/components/theme';
import { useMoment } from '#/hooks/useMoment';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useText } from '#/hooks/useText';
import { WebFrame, type WebFrameProps } from '#/platform/WebFrame';
import { webAddress } from '#/utils/pageUrl';
import { Header, type HeaderProps } from './Header';
import { Screen } from './Screen';

type FrameProps = Omit<WebFrameProps, 'address' | 'onLoading' | 'onLoaded' | 'onFailed'>;

interface Props extends HeaderProps, FrameProps, Pick<ComponentProps<typeof Screen>, 'tone'> {
  /** The address of a web page. "https://" is added if the address has no scheme. */
  address?: string | null;
  /** Replaces the standard header. */
  header?: ReactNode;
  /** A function is told whether the page has been shown, or could not be loaded. */
  footer?: ReactNode | ((shown: boolean, failed: boolean) => ReactNode);
  busy?: boolean;
  /**
   * For a page that takes money. Nobody can pay before the page has been in view for a second without a touch:
   * a second tap on the button that led here would otherwise hit "Pay".
   */
  pays?: boolean;
}

/** A screen that shows a web page under a header of the app. */
export function WebPage({ address, header, footer, busy, tone, pays, ...props }: Props) {
  const page = webAddress(address);
  const translate = useText();
  const { bottom } = useSafeAreaInsets();
  // Creating the frame takes long, so the header is drawn first.
  const [mayFrame, setMayFrame] = useState(false);
  useOnOpen(() => setMayFrame(true));
  const [fresh, show] = useMoment<boolean>(1000);
  // "leaving": the user has tapped a link. The old page still shows while the next one loads.
  const [state, setState] = useState<'loading' | 'shown' | 'leaving' | 'failed'>('loading');
  const { post, isPrivate, onAddress, mayOpen, script, onMessage, userAgent, camera, ...head } =
    props;
  const frame = { post, isPrivate, onAddress, mayOpen, script, onMessage, userAgent, camera };

  const foot =
    typeof footer === 'function'
      ? footer(state === 'shown' || state === 'leaving', state === 'failed')
      : footer;

  return (
    <Screen
      tone={tone}
      header={header ?? <Header {...head} />}
      footer={foot}
      busy={busy}
      scroll={false}
      padded={false}
    >
      {page && state !== 'failed' ? (
        <>
          {mayFrame && (
            <WebFrame
              {...frame}
              address={page}
              onLoading={() => setState((now) => (now === 'shown' ? 'leaving' : now))}
              onLoaded={() => {
                setState('shown');
                show(true);
              }}
              onFailed={() => setState('failed')}
            />
          )}
          {/* Android's buttons would lie over the foot of the page, which can't be scrolled further up. */}
          {!foot && <View style={{ height: bottom }} />}
          {pays && fresh && (
            <View style={StyleSheet.absoluteFill} onTouchStart={() => show(true)} />
          )}
          {state !== 'shown' && (
            <View style={[styles.loading, state === 'loading' ? styles.first : styles.next]}>
              <Spinner size="large" />
            </View>
          )}
        </>
      ) : (
        <EmptyState icon="globe" title={translate('NetworkError')}>
          {page && <Button tx="Retry" onPress={() => setState('loading')} />}
        </EmptyState>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  first: { backgroundColor: colors.page },
  next: { pointerEvents: 'none' },
});
