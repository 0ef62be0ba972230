import { KeyboardAvoidingView, type ViewProps } from 'react-native';

/** On a phone the keyboard covers the window: what stands in here moves up above it. */
export const AboveKeyboard = (props: ViewProps) => (
  <KeyboardAvoidingView behavior="padding" {...props} />
);
