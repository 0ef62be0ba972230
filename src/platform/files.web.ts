/** What a file begins with; no more of it is read, whatever its size. */
export async function firstBytes(uri: string, count: number): Promise<Uint8Array> {
  const file = await (await fetch(uri)).blob();
  return new Uint8Array(await file.slice(0, count).arrayBuffer());
}

/** Lets the browser forget a file that the app has made. */
export function removeFile(uri: string) {
  if (uri.startsWith('blob:')) URL.revokeObjectURL(uri);
}

/** A browser forgets them with the page. */
export function removeLeftovers() {}
