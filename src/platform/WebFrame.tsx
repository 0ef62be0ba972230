import { WebView } from 'react-native-webview';

export interface WebFrameProps {
  address: string;
  /** Told every address that the frame comes to show. */
  onAddress?: (address: string) => void;
  onLoaded?: () => void;
  onFailed?: () => void;
}

/** A web page inside the app. */
export const WebFrame = ({ address, onAddress, onLoaded, onFailed }: WebFrameProps) => (
  <WebView
    source={{ uri: address }}
    onNavigationStateChange={({ url }) => onAddress?.(url)}
    onLoad={onLoaded}
    onError={onFailed}
  />
);
