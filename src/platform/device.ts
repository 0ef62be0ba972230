import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** The app's version, as the store shows it. */
export const appVersion =
  Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '1.0.0';

/** The back end knows only two platforms, so a browser counts as Android. */
export const osType: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';

/** The version of the phone's system, such as "15". Empty in a browser. */
export const systemVersion =
  Platform.OS === 'web'
    ? ''
    : String(Platform.OS === 'android' ? Platform.constants.Release : Platform.Version);
