import { Camera, CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { PermissionsAndroid, Platform, StyleSheet } from 'react-native';

import { removeFile } from './files';
import { asJpeg } from './pictures';

export interface CameraHandle {
  /** Resolves to the address of the picture. */
  takePicture(): Promise<string>;
}

export interface CameraFrameProps {
  ref?: Ref<CameraHandle>;
  /** Called with each Code 128 barcode that the camera sees, again and again for the same one. */
  onBarcode?: (text: string) => void;
  /** Called when the camera can't be used. */
  onFailed: () => void;
}

/** Whether barcodes can be read here. If not, the app must not ask the user for one. */
export const readsBarcodes = () => Platform.OS !== 'web' || 'BarcodeDetector' in globalThis;

/** Asks for the camera. On Android the app can say why if the user has refused it before. */
export async function mayUseCamera(): Promise<boolean> {
  if (Platform.OS !== 'android') return (await Camera.requestCameraPermissionsAsync()).granted;
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA!, {
    title: 'Permission to use camera',
    message: 'We need your permission to use your camera',
    buttonPositive: 'OK',
    buttonNegative: 'Cancel',
  });
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

/** Whether the app may use the camera by now. Asks the user nothing. */
export const isCameraAllowed = async () => (await Camera.getCameraPermissionsAsync()).granted;

/** Shows what the camera on the back of the phone sees. */
export function CameraFrame({ ref, onBarcode, onFailed }: CameraFrameProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    async takePicture() {
      const picture = await camera.current?.takePictureAsync({ quality: 0.5 });
      if (!picture) throw new Error('No picture');
      const { uri } = await asJpeg(picture, 800);
      removeFile(picture.uri);
      return uri;
    },
  }));
  return (
    <CameraView
      ref={camera}
      facing="back"
      flash="auto"
      mute
      barcodeScannerSettings={onBarcode && { barcodeTypes: ['code128'] }}
      onBarcodeScanned={onBarcode && (({ data }) => onBarcode(data))}
      onMountError={onFailed}
      style={StyleSheet.absoluteFill}
    />
  );
}
