import { KeyboardAvoidingView, type ViewProps } from 'react-native';

/** On a phone the keyboard covers the window. This view moves its content up above the keyboard. */
export const AboveKeyboard = (props: ViewProps) => (
  <KeyboardAvoidingView behavior="padding" {...props} />
);
