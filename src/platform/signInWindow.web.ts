import { maybeCompleteAuthSession } from 'expo-web-browser';

/** Tells the window that opened this one that a sign-in provider has led back here. */
export const closeSignInWindow = () => void maybeCompleteAuthSession();
