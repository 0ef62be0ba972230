import { Directory, File, FileMode, Paths } from 'expo-file-system';

/** iOS returns the names of files with and without the scheme. */
const fileAt = (uri: string) => new File(uri.startsWith('/') ? `file://${uri}` : uri);

/** Returns the first bytes of a file. The rest is not read. */
export async function firstBytes(uri: string, count: number): Promise<Uint8Array> {
  const file = fileAt(uri);
  const handle = file.open(FileMode.ReadOnly);
  try {
    return handle.readBytes(Math.min(file.size, count));
  } finally {
    handle.close();
  }
}

/** Removes a copy that the app has made. */
export function removeFile(uri: string) {
  try {
    fileAt(uri).delete();
  } catch {
    // The phone has cleared its cache already.
  }
}

/** The folders where the camera and the picture tools leave their files. */
const leftovers = ['Camera', 'ImagePicker', 'ImageManipulator'];

/** Removes the pictures that an earlier run of the app has left in the phone's cache. */
export function removeLeftovers() {
  for (const name of leftovers) {
    try {
      new Directory(Paths.cache, name).delete();
    } catch {
      // The folder does not exist.
    }
  }
}
