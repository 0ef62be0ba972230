/** A browser has no photos of the person's. */
export async function keepCopy(_uri: string) {}
