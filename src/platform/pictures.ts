import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { Linking } from 'react-native';

export type PictureSource = 'camera' | 'library';

export interface PickedPicture {
  uri: string;
  width: number;
  height: number;
  /** As the phone names it: "image/jpeg", or only an extension. */
  type: string;
}

const square: ImagePickerOptions = { mediaTypes: ['images'], allowsEditing: true, aspect: [1, 1] };

const extension = (path: string) => path.slice(path.lastIndexOf('.') + 1);

/** The camera asks for a permission; the library hands over one picture without. */
export const mayUse = async (source: PictureSource) =>
  source === 'library' || (await requestCameraPermissionsAsync()).granted;

export const openPhoneSettings = () => Linking.openSettings();

/** A picture that the person has chosen and framed; nothing when they leave. */
export async function pickPicture(source: PictureSource): Promise<PickedPicture | undefined> {
  const pick = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const [asset] = (await pick(square)).assets ?? [];
  if (!asset) return undefined;
  const { uri, width, height, mimeType, fileName } = asset;
  return { uri, width, height, type: mimeType ?? extension(fileName ?? uri) };
}

/** The middle of the picture as a square JPEG with this side, and its size in bytes. */
export async function cropSquare({ uri, width, height }: PickedPicture, side: number) {
  const edge = Math.min(width, height);
  const cropped = await ImageManipulator.manipulate(uri)
    .crop({
      originX: Math.floor((width - edge) / 2),
      originY: Math.floor((height - edge) / 2),
      width: edge,
      height: edge,
    })
    .resize({ width: side, height: side })
    .renderAsync();
  const saved = await cropped.saveAsync({ format: SaveFormat.JPEG, compress: 0.85, base64: true });
  const bytes = Math.floor(((saved.base64?.replace(/=+$/, '').length ?? 0) * 3) / 4);
  return { uri: saved.uri, bytes };
}
