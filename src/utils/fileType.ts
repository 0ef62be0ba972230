export interface FileTypeInfo {
  /** The usual extension, without a dot. */
  ext: string;
  mime: string;
}

/** The first bytes of each file type, and where they are if not at the start. */
const signatures: [ext: string, mime: string, text: string, at?: number][] = [
  ['jpg', 'image/jpeg', '\xff\xd8\xff'],
  ['png', 'image/png', '\x89PNG\r\n\x1a\n'],
  ['gif', 'image/gif', 'GIF8'],
  ['webp', 'image/webp', 'WEBP', 8],
  ['bmp', 'image/bmp', 'BM'],
  ['tif', 'image/tiff', 'II*\0'],
  ['tif', 'image/tiff', 'MM\0*'],
  ['heic', 'image/heic', 'ftypheic', 4],
  ['heic', 'image/heic', 'ftypheix', 4],
  ['heic', 'image/heif', 'ftypmif1', 4],
  ['avif', 'image/avif', 'ftypavif', 4],
  ['pdf', 'application/pdf', '%PDF'],
];

/** How many bytes are needed to recognise a type. */
export const tellingBytes = 64;

/** Recognises a file by its first bytes, whatever its name. */
export function fileTypeOf(start: Uint8Array): FileTypeInfo | undefined {
  const text = String.fromCharCode(...start);
  const found = signatures.find(([, , sign, at = 0]) => text.startsWith(sign, at));
  if (found) return { ext: found[0], mime: found[1] };
  const isPage = text.startsWith('<html>') || text.endsWith('</html>');
  return isPage ? { ext: 'html', mime: 'text/html' } : undefined;
}
