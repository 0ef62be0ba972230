import {
  DeviceEventEmitter,
  NativeEventEmitter,
  type NativeModule,
  NativeModules,
  Platform,
} from 'react-native';

/** The result of one scan. */
export interface FaceMatchResult {
  isMatched?: boolean | number | string;
  percentMatched?: number | string;
  /** Android sets this when the scan has failed. */
  error?: unknown;
}

export type FaceScan =
  | { outcome: 'done'; result: FaceMatchResult }
  | { outcome: 'failed'; reason: unknown }
  /** The user went back. */
  | { outcome: 'left' };

interface FaceMatcher extends NativeModule {
  /** Android */
  startFaceRecognition?(done: (result: FaceMatchResult) => void): void;
  /** iOS */
  scanFace?(): void;
}

/**
 * Scans the user's face once. The component for this is only in the operator's builds. Without it every
 * scan fails, so a face never matches by mistake.
 */
export function scanFace(): Promise<FaceScan> {
  const matcher = NativeModules.XenKyc as FaceMatcher | undefined;
  if (!matcher) return Promise.resolve({ outcome: 'failed', reason: 'No face match' });

  const events = Platform.OS === 'ios' ? new NativeEventEmitter(matcher) : DeviceEventEmitter;
  let stop = () => {};
  const scan = new Promise<FaceScan>((resolve) => {
    const done = (result: FaceMatchResult) => resolve({ outcome: 'done', result });
    const listeners = [
      events.addListener('onBackPressed', () => resolve({ outcome: 'left' })),
      events.addListener('faceMatch', done),
      events.addListener('Error', (reason) => resolve({ outcome: 'failed', reason })),
    ];
    stop = () => listeners.forEach((listener) => listener.remove());
    if (Platform.OS === 'ios') matcher.scanFace?.();
    else matcher.startFaceRecognition?.(done);
  });
  return scan.finally(() => stop());
}
