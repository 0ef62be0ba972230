interface Shared {
  title: string;
  message: string;
}

/** Opens the share sheet; false where there is none, as in most browsers on a desk. */
export async function share({ title, message }: Shared): Promise<boolean> {
  if (!navigator.share) return false;
  await navigator.share({ title, text: message }).catch(() => {});
  return true;
}
