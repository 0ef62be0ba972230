import Constants from 'expo-constants';
import { Platform } from 'react-native';

/**
 * What a page inside the app calls its browser. Sites that use the camera want a browser of its own, and
 * the phone's web view says what it is. A real browser can't name itself anew.
 */
export async function browserAgent(): Promise<string | undefined> {
  if (Platform.OS === 'web') return undefined;
  const own = await Constants.getWebViewUserAgentAsync().catch(() => null);
  if (!own) return undefined;
  return Platform.OS === 'ios'
    ? `${own} Chrome/117.0.0.0 Mobile Safari/537.36`
    : own.replace(/\bwv\b/g, '').replace(/Version/g, '');
}
