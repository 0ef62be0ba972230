import { getRandomBytes } from 'expo-crypto';

/** A value that can't be guessed. */
export const randomId = () =>
  Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
