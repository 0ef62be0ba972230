import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** The app's version as the person sees it in the store. */
export const appVersion =
  Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '1.0.0';

/** The back end knows two platforms; a browser counts as Android. */
export const osType = Platform.OS === 'ios' ? 'ios' : 'android';
