/** Returns the first bytes of a file. The rest is not read. */
export async function firstBytes(uri: string, count: number): Promise<Uint8Array> {
  const file = await (await fetch(uri)).blob();
  return new Uint8Array(await file.slice(0, count).arrayBuffer());
}

/** Lets the browser free a file that the app has made. */
export function removeFile(uri: string) {
  if (uri.startsWith('blob:')) URL.revokeObjectURL(uri);
}

/** A browser frees them when the page closes. */
export function removeLeftovers() {}
