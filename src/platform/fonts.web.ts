import Light from '@fontsource/roboto/files/roboto-latin-300-normal.woff2';
import Regular from '@fontsource/roboto/files/roboto-latin-400-normal.woff2';
import Medium from '@fontsource/roboto/files/roboto-latin-500-normal.woff2';
import Bold from '@fontsource/roboto/files/roboto-latin-700-normal.woff2';
import { FontDisplay, loadAsync } from 'expo-font';

const swap = (uri: number) => ({ uri, display: FontDisplay.SWAP });

/** Until these fonts are loaded, texts show in the browser's own font. */
export const loadFonts = () =>
  loadAsync({
    'Roboto-Light': swap(Light),
    'Roboto-Regular': swap(Regular),
    'Roboto-Medium': swap(Medium),
    'Roboto-Bold': swap(Bold),
  });
