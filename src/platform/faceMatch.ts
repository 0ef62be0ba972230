import {
  DeviceEventEmitter,
  NativeEventEmitter,
  type NativeModule,
  NativeModules,
  Platform,
} from 'react-native';

/** What the component says of one scan. */
export interface FaceMatchResult {
  isMatched?: boolean | number | string;
  percentMatched?: number | string;
  /** Android's way to say that the scan has failed. */
  error?: unknown;
}

export type FaceScan =
  | { outcome: 'done'; result: FaceMatchResult }
  | { outcome: 'failed'; reason: unknown }
  /** The person went back. */
  | { outcome: 'left' };

interface FaceMatcher extends NativeModule {
  /** Android */
  startFaceRecognition?(done: (result: FaceMatchResult) => void): void;
  /** iOS */
  scanFace?(): void;
}

/**
 * One scan of the person's face by the component that the operator's builds hold. A build without it fails
 * each scan, and so never matches anybody.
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
