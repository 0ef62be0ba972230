import { setStringAsync } from 'expo-clipboard';

/** Resolves to whether the text lies on the clipboard; a browser may refuse it. */
export const copyText = (text: string) => setStringAsync(text).catch(() => false);
