import { requireNativeView, requireOptionalNativeModule } from 'expo';
import type { ComponentType } from 'react';
import { Platform, View, type ViewProps } from 'react-native';

/** The app's own native code, in `modules/web-visits`. Expo Go and browsers don't have it. */
const native = requireOptionalNativeModule<{
  forget(): Promise<void>;
  /** On Android only. */
  forgetSite(host: string): Promise<void>;
}>('WebVisits');

/** Removes everything that web pages have left on the phone: cookies, storage and sign-ins. */
export const forgetVisits = async () => native?.forget();

/** The same on Android for a few sites. The others keep theirs, so a live chat can go on. */
export const forgetSites = async (hosts: Iterable<string>) => {
  await Promise.all(Array.from(hosts, (host) => native?.forgetSite(host)));
};

/**
 * Goes around a web frame on Android and gives the camera and the microphone only to pages at `host`.
 * Otherwise every page could use them as soon as the app may.
 */
export const CaptureGuard: ComponentType<ViewProps & { host?: string }> =
  native && Platform.OS === 'android' ? requireNativeView('WebVisits') : View;
