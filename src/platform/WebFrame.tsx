import { useEffect, useRef, useState } from 'react';
import { Linking, Platform, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { AppConfig } from '#/config/appConfig';
import { isOwnLink } from '#/config/linkScheme';
import { CaptureGuard, forgetSites } from './webVisits';

export interface WebFrameProps {
  address: string;
  /** The fields of a form that opens the address. */
  post?: Record<string, string>;
  /** Leaves nothing of the visit on the device: no cookies, no stored forms. */
  isPrivate?: boolean;
  /** Called with each address that the frame shows, and with the page's title if it is known. */
  onAddress?: (address: string, title?: string) => void;
  /** Called before a link is followed. A browser follows links to other sites without asking. */
  mayOpen?: (address: string) => boolean;
  /** Runs in each page of the app's own back end when it is loaded; on a phone, in every page. */
  script?: string;
  /** Called with what the page sends, by `ReactNativeWebView.postMessage` or to the window around it. */
  onMessage?: (text: string) => void;
  /** The name of the browser that the page sees. A real browser does not let the app change it. */
  userAgent?: string;
  /** The only site whose pages may use the camera and the microphone. */
  camera?: string;
  /** Called when a page starts to load, the first one or one behind a link. A browser does not report this. */
  onLoading?: () => void;
  onLoaded?: () => void;
  onFailed?: () => void;
}

const asForm = (fields: Record<string, string>) =>
  Object.entries(fields)
    .map((field) => field.map((text) => encodeURIComponent(text)).join('='))
    .join('&')
    .replaceAll('%20', '+');

const hostOf = (address: string) =>
  /^https?:/i.test(address) ? new URL(address).hostname : undefined;
/** "pay.tarvo.com.my" belongs to "tarvo.com.my". */
const domainOf = (host: string) => /[^.]+\.(?:[a-z]{2,3}\.)?[^.]+$/.exec(host)?.[0];
const ownDomain = domainOf(new URL(AppConfig.apiUrl).hostname);
const isPage = (address: string) => /^(https?|about|data|blob):/i.test(address);

/**
 * The address that opens another app. On Android, pages of banks and wallets write it as
 * "intent://…#Intent;scheme=…;end", which only browsers understand.
 */
const toApp = (link: string) =>
  link.replace(/^intent:([^#]*)#Intent;(?:.*;)?scheme=([^;]+);.*$/i, '$2:$1');

const fallbackOf = (link: string) =>
  decodeURIComponent(/;S\.browser_fallback_url=([^;]+)/.exec(link)?.[1] ?? '');

/** A web page inside the app. */
export function WebFrame({ address, post, isPrivate, camera, ...props }: WebFrameProps) {
  const frame = useRef<WebView>(null);
  const [shown, setShown] = useState(address);
  const cameraHost = camera && hostOf(camera);

  // An iPhone keeps nothing of a private visit. Android has one storage for all visits, so what the
  // visited sites have left there must be removed.
  const sites = useRef(new Set<string>());
  const forgets = isPrivate && Platform.OS === 'android';
  useEffect(() => {
    const visited = sites.current;
    if (forgets) return () => void forgetSites(visited).catch(() => {});
  }, [forgets]);
  const visit = (page: string) => {
    const host = hostOf(page);
    // Android forgets a whole domain at a time. The operator's own one also has the visits that go on.
    if (host && domainOf(host) !== ownDomain) sites.current.add(host);
  };

  const open = (page: string) => {
    if (!hostOf(page)) return;
    frame.current?.injectJavaScript(`location.assign(${JSON.stringify(page)});true`);
  };

  /** Returns whether the frame itself opens a link. If it is no web page, another app opens it. */
  const follow = (link: string) => {
    if (props.mayOpen?.(link) === false) return false;
    visit(link);
    // A page that takes money or checks an identity has no reason to open a screen of this app over itself.
    const target = toApp(link);
    const isApp = !isPage(link) && !(isPrivate && isOwnLink(target));
    // The other app may not be installed. The link then often names a page that can be used instead.
    if (isApp) void Linking.openURL(target).catch(() => open(fallbackOf(link)));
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
        // On Android, `incognito` would remove the cookies of all other visits.
        incognito={isPrivate && !forgets}
        cacheEnabled={!isPrivate}
        userAgent={props.userAgent}
        mediaPlaybackRequiresUserAction={!camera}
        // For iPhones, where "same host" means the host of the page that is shown.
        mediaCapturePermissionGrantType={
          cameraHost && hostOf(shown) === cameraHost ? 'grantIfSameHostElseDeny' : 'deny'
        }
        allowsInlineMediaPlayback
        injectedJavaScript={props.script && `${props.script};true`}
        // By default the library itself opens addresses that are no web pages, and most of them not at all.
        originWhitelist={['*']}
        // Frames inside a page may load any page. Android asks only about the top
        // frame, and leaves out `isTopFrame`.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
          isTopFrame === false ? isPage(url) : follow(url)
        }
        // A link that asks for a new window opens in this one.
        onOpenWindow={({ nativeEvent: { targetUrl } }) => {
          if (follow(targetUrl)) open(targetUrl);
        }}
        onNavigationStateChange={({ url, title }) => {
          setShown(url);
          visit(url);
          props.onAddress?.(url, title);
        }}
        onMessage={({ nativeEvent }) => props.onMessage?.(nativeEvent.data)}
        onLoadStart={({ nativeEvent }) => {
          if (Platform.OS !== 'android' || nativeEvent.loading) props.onLoading?.();
        }}
        onLoad={props.onLoaded}
        onError={props.onFailed}
        // A phone that is short of memory ends the process of a page, mostly while the user is in another app.
        onContentProcessDidTerminate={props.onFailed}
        onRenderProcessGone={props.onFailed}
      />
    </CaptureGuard>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
