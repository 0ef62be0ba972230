import { setStringAsync } from 'expo-clipboard';

/** Resolves to false when the text was not copied. A browser may refuse it. */
export const copyText = (text: string) => setStringAsync(text).catch(() => false);
