/** Standard Base64 of a text, whatever its characters. */
export const toBase64 = (text: string) =>
  btoa(String.fromCharCode(...new TextEncoder().encode(text)));
