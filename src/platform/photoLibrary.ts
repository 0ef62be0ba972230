import { Asset, requestPermissionsAsync } from 'expo-media-library';

/** Saves a copy of a picture in the user's photo library, if they allow it. */
export async function keepCopy(uri: string) {
  const mayWrite = true;
  const { granted } = await requestPermissionsAsync(mayWrite);
  if (granted) await Asset.create(uri);
}
