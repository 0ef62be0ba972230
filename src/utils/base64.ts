/** Standard Base64 of a text with any characters. */
export const toBase64 = (text: string) =>
  btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/** Decodes `toBase64`. Returns an empty text when `encoded` can't be read. */
export function fromBase64(encoded: string) {
  try {
    const bytes = [...atob(encoded)].map((byte) => byte.charCodeAt(0).toString(16));
    return decodeURIComponent(bytes.map((byte) => `%${byte.padStart(2, '0')}`).join(''));
  } catch {
    return '';
  }
}
