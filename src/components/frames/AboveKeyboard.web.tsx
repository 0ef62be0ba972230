/** A browser makes room for the keyboard by itself. */
export { View as AboveKeyboard } from 'react-native';
