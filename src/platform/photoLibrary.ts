import { Asset, requestPermissionsAsync } from 'expo-media-library';

/** Puts a copy of a picture among the person's photos, if they allow it. */
export async function keepCopy(uri: string) {
  const mayWrite = true;
  const { granted } = await requestPermissionsAsync(mayWrite);
  if (granted) await Asset.create(uri);
}
