import { requireNativeView, requireOptionalNativeModule } from 'expo';
import type { ComponentType } from 'react';
import { Platform, View, type ViewProps } from 'react-native';

/** The app's own native code, in `modules/web-visits`. Expo Go and a browser do without it. */
const native = requireOptionalNativeModule<{ forget(): Promise<void> }>('WebVisits');

/** Removes what pages have left on the phone: cookies, storage, and with them who was signed in there. */
export const forgetVisits = async () => native?.forget();

/**
 * Stands around a web frame on Android, whose pages would otherwise get the camera and the microphone
 * whenever the app has them. Only those at `host` may.
 */
export const CaptureGuard: ComponentType<ViewProps & { host?: string }> =
  native && Platform.OS === 'android' ? requireNativeView('WebVisits') : View;
