import { maybeCompleteAuthSession } from 'expo-web-browser';

/** Tells the window that opened this one that the sign-in provider has returned. */
export const closeSignInWindow = () => void maybeCompleteAuthSession();
