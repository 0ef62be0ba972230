import { type ReactNode, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';

import { LoadFailed } from '#/components/lists/LoadFailed';
import { useText } from '#/hooks/useText';
import { WebFrame } from '#/platform/WebFrame';
import { Screen } from './Screen';

const tellHeight = `
(() => {
  const height = String(document.body.scrollHeight);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(height);
  else parent.postMessage(height, '*');
})()`;

interface Props {
  /** A web page with its scheme. */
  address: string;
  header: ReactNode;
}

/** A web page at its full height, which the page itself reports. It scrolls together with the screen around it. */
export function TallPage({ address, header }: Props) {
  const translate = useText();
  const scroller = useRef<ScrollView>(null);
  const [height, setHeight] = useState(0);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');

  /** Sets the height. Ignores other messages that the page may send. */
  const hear = (text: string) => {
    const told = Number(text);
    if (told > 0 && Number.isFinite(told)) setHeight(told);
  };
  const show = () => {
    setState('shown');
    scroller.current?.scrollTo({ y: 0, animated: true });
  };

  return (
    <Screen
      statusBar="dark"
      header={header}
      busy={state === 'loading'}
      scroller={scroller}
      padded={false}
    >
      {state === 'failed' ? (
        <LoadFailed text={translate('NetworkError')} onRetry={() => setState('loading')} />
      ) : (
        <View style={{ height }}>
          <WebFrame
            address={address}
            script={tellHeight}
            onMessage={hear}
            onLoading={() => setState('loading')}
            onLoaded={show}
            onFailed={() => setState('failed')}
          />
        </View>
      )}
    </Screen>
  );
}
