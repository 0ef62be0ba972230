import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** The app's version as the person sees it in the store. */
export const appVersion =
  Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '1.0.0';

/** The back end knows two platforms; a browser counts as Android. */
export const osType: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';

/** The phone's system as its settings name it, such as "15"; empty in a browser. */
export const systemVersion = String(
  (Platform.OS === 'android' ? Platform.constants.Release : Platform.Version) ?? '',
);
