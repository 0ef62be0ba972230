import Constants from 'expo-constants';
import { Platform } from 'react-native';

/**
 * The name that a page inside the app sees for its browser. Sites that use the camera want a
 * separate browser, but the phone's web view says that it is a web view, so this hides it. A real
 * browser can't change its name.
 */
export async function browserAgent(): Promise<string | undefined> {
  if (Platform.OS === 'web') return undefined;
  const own = await Constants.getWebViewUserAgentAsync().catch(() => null);
  if (!own) return undefined;
  return Platform.OS === 'ios'
    ? `${own} Chrome/117.0.0.0 Mobile Safari/537.36`
    : own.replace(/\bwv\b/g, '').replace(/Version/g, '');
}
