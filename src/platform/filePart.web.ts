/** A file of the browser, as a part of a form. */
export async function filePart(uri: string, name: string, type: string): Promise<Blob> {
  const file = await fetch(uri);
  return new File([await file.blob()], name, { type });
}
