import { useEffect, useRef, useState } from 'react';
import { Linking, Platform, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { CaptureGuard, forgetVisits } from './webVisits';

export interface WebFrameProps {
  address: string;
  /** Fields of a form that opens the address. */
  post?: Record<string, string>;
  /** Nothing of the visit stays on the device: no cookies, no stored forms. */
  isPrivate?: boolean;
  /** Told every address that the frame comes to show, and the page's title where it is known. */
  onAddress?: (address: string, title?: string) => void;
  /** Asked before a link is followed; a browser follows links to other sites without asking. */
  mayOpen?: (address: string) => boolean;
  /** Runs in each page of the app's own back end once it is there; on a phone, in each page. */
  script?: string;
  /** What the page says to the app, by `ReactNativeWebView.postMessage`, or to the window around it. */
  onMessage?: (text: string) => void;
  /** How the page sees the browser; a real browser says what it is. */
  userAgent?: string;
  /** The site whose pages may use the camera and the microphone; no others may. */
  camera?: string;
  /** A page is on its way, the first one or one behind a link; a browser doesn't say so. */
  onLoading?: () => void;
  onLoaded?: () => void;
  onFailed?: () => void;
}

const asForm = (fields: Record<string, string>) => new URLSearchParams(fields).toString();

const hostOf = (address: string) =>
  /^https?:/i.test(address) ? new URL(address).hostname : undefined;
const isPage = (address: string) => /^(https?|about|data|blob):/i.test(address);

/** A web page inside the app. */
export function WebFrame({ address, post, isPrivate, camera, ...props }: WebFrameProps) {
  const frame = useRef<WebView>(null);
  const [shown, setShown] = useState(address);
  const cameraHost = camera && hostOf(camera);

  // An iPhone keeps nothing of a private visit; Android has one place for all visits.
  const forgets = isPrivate && Platform.OS === 'android';
  useEffect(() => {
    if (forgets) return () => void forgetVisits().catch(() => {});
  }, [forgets]);

  /** Whether the frame itself goes to the address of a link. What is no web page opens outside. */
  const follow = (link: string) => {
    if (props.mayOpen?.(link) === false) return false;
    if (!isPage(link)) void Linking.openURL(link).catch(() => {});
    return isPage(link);
  };

  return (
    <CaptureGuard host={cameraHost} style={styles.frame}>
      <WebView
        ref={frame}
        source={
          post
            ? {
                uri: address,
                method: 'POST',
                body: asForm(post),
                headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
              }
            : { uri: address }
        }
        incognito={isPrivate}
        userAgent={props.userAgent}
        mediaPlaybackRequiresUserAction={!camera}
        // For iPhones, where "same host" means that of the page which is shown.
        mediaCapturePermissionGrantType={
          cameraHost && hostOf(shown) === cameraHost ? 'grantIfSameHostElseDeny' : 'deny'
        }
        allowsInlineMediaPlayback
        injectedJavaScript={props.script && `${props.script};true`}
        // Otherwise the library opens other addresses than web pages by itself, and most of them not at all.
        originWhitelist={['*']}
        // What a page holds in frames of its own is its business. Android asks for the top frame alone, and
        // does not say that it is meant.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
          isTopFrame === false ? isPage(url) : follow(url)
        }
        // A link that asks for a new window goes on in this one.
        onOpenWindow={({ nativeEvent: { targetUrl } }) => {
          if (!follow(targetUrl) || !hostOf(targetUrl)) return;
          frame.current?.injectJavaScript(`location.assign(${JSON.stringify(targetUrl)});true`);
        }}
        onNavigationStateChange={({ url, title }) => {
          setShown(url);
          props.onAddress?.(url, title);
        }}
        onMessage={({ nativeEvent }) => props.onMessage?.(nativeEvent.data)}
        onLoadStart={props.onLoading}
        onLoad={props.onLoaded}
        onError={props.onFailed}
      />
    </CaptureGuard>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
