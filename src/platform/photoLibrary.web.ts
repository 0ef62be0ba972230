/** A browser has no photo library. */
export async function keepCopy(_uri: string) {}
