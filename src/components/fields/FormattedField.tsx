import { useLayoutEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { type FieldProps, TextField } from './TextField';

interface Props extends Omit<FieldProps, 'value' | 'onChangeText' | 'onChange' | 'ref'> {
  /** The text as it is written for people. */
  value: string;
  /** Takes what was typed; the field then shows the new `value`. */
  onType: (text: string) => void;
}

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** The place in a text that has this many digits behind it. */
function placeBefore(text: string, digits: number) {
  let at = text.length;
  for (let left = digits; left > 0 && at > 0; at--) if (/\d/.test(text[at - 1]!)) left--;
  return at;
}

/**
 * A field that writes digits in groups as they are typed. The caret stays where the person works: as many
 * digits stand behind it as before, whatever the writing does to the blanks. Where only a blank was deleted,
 * the digit before it goes.
 */
export function FormattedField({ value, onType, ...props }: Props) {
  const input = useRef<TextInput>(null);
  /** Where the caret was before the newest key; only a phone has to be asked. */
  const before = useRef(value.length);
  const [caret, setCaret] = useState<{ behind: number }>();

  useLayoutEffect(() => {
    if (!caret) return;
    const at = placeBefore(value, caret.behind);
    before.current = at;
    // A browser's field has its own name for it, and takes the focus by it.
    const field = input.current as unknown as HTMLInputElement | null;
    if (!field?.setSelectionRange) return input.current?.setSelection(at, at);
    const place = () => field === document.activeElement && field.setSelectionRange(at, at);
    place();
    // After a key that changes nothing, the old text is written back only now.
    queueMicrotask(place);
  }, [caret, value]);

  return (
    <TextField
      {...props}
      ref={input}
      value={value}
      onSelectionChange={({ nativeEvent }) => (before.current = nativeEvent.selection.end)}
      onChange={({ nativeEvent }) => {
        const { text } = nativeEvent;
        const { selectionStart } = nativeEvent.target as unknown as { selectionStart?: number };
        const at = selectionStart ?? text.length - (value.length - before.current);
        const behind = text.slice(at);
        setCaret({ behind: digitsOf(behind).length });
        const lostBlank = text.length < value.length && digitsOf(text) === digitsOf(value);
        onType(lostBlank ? text.slice(0, at).replace(/\d\D*$/, '') + behind : text);
      }}
    />
  );
}
