import { type ReactNode, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';

import { LoadFailed } from '#/components/lists/LoadFailed';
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

/** A page of the web that is as tall as it says, and scrolls with the screen around it. */
export function TallPage({ address, header }: Props) {
  const scroller = useRef<ScrollView>(null);
  const [height, setHeight] = useState(0);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');

  /** A page may say other things, too. */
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
        <LoadFailed onRetry={() => setState('loading')} />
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
