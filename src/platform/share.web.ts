interface Shared {
  title: string;
  message: string;
}

/** Opens the share sheet. Resolves to false if there is none, as in most desktop browsers. */
export async function share({ title, message }: Shared): Promise<boolean> {
  if (!navigator.share) return false;
  await navigator.share({ title, text: message }).catch(() => {});
  return true;
}
