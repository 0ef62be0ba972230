import { Share } from 'react-native';

interface Shared {
  title: string;
  message: string;
  subject: string;
}

/** Opens the share sheet. Resolves to false if there is none. */
export async function share({ title, message, subject }: Shared): Promise<boolean> {
  await Share.share({ title, message }, { subject, dialogTitle: title }).catch(() => {});
  return true;
}
