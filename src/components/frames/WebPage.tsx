import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useText } from '#/hooks/useText';
import { WebFrame } from '#/platform/WebFrame';
import { webAddress } from '#/utils/pageUrl';
import { Button } from '#/components/Button';
import { EmptyState } from '#/components/lists/EmptyState';
import { Header, type HeaderProps } from './Header';
import { Screen } from './Screen';
import { colors } from '#/components/theme';

interface Props extends HeaderProps {
  /** A web page; without a scheme it is taken for an https address. */
  address?: string | null;
  /** Told every address that the page leads to, as far as the device knows it. */
  onAddress?: (address: string) => void;
}

/** A screen that shows a page of the web under a header of the app. */
export function WebPage({ address, onAddress, ...header }: Props) {
  const page = webAddress(address);
  const translate = useText();
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');

  return (
    <Screen header={<Header {...header} />} scroll={false} padded={false}>
      {page && state !== 'failed' ? (
        <>
          <WebFrame
            address={page}
            onAddress={onAddress}
            onLoaded={() => setState('shown')}
            onFailed={() => setState('failed')}
          />
          {state === 'loading' && (
            <View role="progressbar" aria-label="Loading" style={styles.loading}>
              <ActivityIndicator size="large" color={colors.accent} />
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
    backgroundColor: colors.page,
  },
});
