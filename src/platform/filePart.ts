/** A file of the phone, as a part of a form. The phone's own networking reads it from its address. */
export const filePart = async (uri: string, name: string, type: string) =>
  ({ uri, name, type }) as unknown as Blob;
