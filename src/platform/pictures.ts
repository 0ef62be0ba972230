import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import { Linking } from 'react-native';

export type PictureSource = 'camera' | 'library';

export interface PickedPicture {
  uri: string;
  width: number;
  height: number;
  /** In the phone's own form: "image/jpeg", or only an extension. */
  type: string;
  name: string;
  /** In bytes, if the phone knows it. */
  size?: number;
}

const square: ImagePickerOptions = { mediaTypes: ['images'], allowsEditing: true, aspect: [1, 1] };
/** A document is not cropped. iOS returns it in a format that every service can read. */
const whole: ImagePickerOptions = {
  mediaTypes: ['images'],
  preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

const extension = (path: string) => path.slice(path.lastIndexOf('.') + 1);

/** The camera needs a permission. The library returns a single picture without one. */
export const mayUse = async (source: PictureSource) =>
  source === 'library' || (await requestCameraPermissionsAsync()).granted;

export const openPhoneSettings = () => Linking.openSettings();

/** Returns the picture that the user has chosen, as a square or whole. Undefined when they leave. */
export async function pickPicture(
  source: PictureSource,
  frame: 'square' | 'whole' = 'square',
): Promise<PickedPicture | undefined> {
  const pick = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const [asset] = (await pick(frame === 'square' ? square : whole)).assets ?? [];
  if (!asset) return undefined;
  const { uri, width, height, mimeType, fileName, fileSize: size } = asset;
  const name = fileName ?? `${Date.now()}.jpg`;
  return { uri, width, height, type: mimeType ?? extension(fileName ?? uri), name, size };
}

/** Returns the middle of the picture as a square JPEG with this side, and its size in bytes. */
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

/** Returns the picture as a JPEG whose longer side is at most `longest`. This is enough to read it. */
export async function asJpeg(
  { uri, width, height }: Pick<PickedPicture, 'uri' | 'width' | 'height'>,
  longest = 1600,
) {
  const change = ImageManipulator.manipulate(uri);
  if (Math.max(width, height) > longest) {
    change.resize(width > height ? { width: longest } : { height: longest });
  }
  const saved = await (
    await change.renderAsync()
  ).saveAsync({ format: SaveFormat.JPEG, compress: 0.8, base64: true });
  return { uri: saved.uri, width: saved.width, height: saved.height, base64: saved.base64 ?? '' };
}
