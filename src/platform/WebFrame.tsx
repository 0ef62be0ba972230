import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';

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
  /** Lets the page use the camera and the microphone. */
  camera?: boolean;
  /** A page is on its way, the first one or one behind a link; a browser doesn't say so. */
  onLoading?: () => void;
  onLoaded?: () => void;
  onFailed?: () => void;
}

const asForm = (fields: Record<string, string>) => new URLSearchParams(fields).toString();

/** A web page inside the app. */
export const WebFrame = ({ address, post, isPrivate, camera, ...props }: WebFrameProps) => (
  <WebView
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
    mediaCapturePermissionGrantType={camera ? 'grantIfSameHostElsePrompt' : 'deny'}
    allowsInlineMediaPlayback
    injectedJavaScript={props.script && `${props.script};true`}
    // Otherwise the library opens other addresses than web pages by itself, and most of them not at all.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
      const isPage = /^(https?|about|data|blob):/i.test(url);
      // What a page holds in frames of its own is its business. Android asks for the top frame alone, and
      // does not say that it is meant.
      if (isTopFrame === false) return isPage;
      if (props.mayOpen?.(url) === false) return false;
      if (!isPage) void Linking.openURL(url).catch(() => {});
      return isPage;
    }}
    onNavigationStateChange={({ url, title }) => props.onAddress?.(url, title)}
    onMessage={({ nativeEvent }) => props.onMessage?.(nativeEvent.data)}
    onLoadStart={props.onLoading}
    onLoad={props.onLoaded}
    onError={props.onFailed}
  />
);
