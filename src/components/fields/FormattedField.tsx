import { useLayoutEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { type FieldProps, TextField } from './TextField';

interface Props extends Omit<FieldProps, 'value' | 'onChangeText' | 'onChange' | 'ref'> {
  /** The formatted text. */
  value: string;
  /** Called with the typed text. The field then shows the new `value`. */
  onType: (text: string) => void;
}

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Returns the position in a text that has this many digits after it. */
function placeBefore(text: string, digits: number) {
  let at = text.length;
  for (let left = digits; left > 0 && at > 0; at--) if (/\d/.test(text[at - 1]!)) left--;
  return at;
}

/**
 * A field that groups digits while the user types. The caret keeps its place among the digits, even when blanks
 * come or go: the number of digits after it stays the same. Deleting a blank also deletes the digit before it.
 */
export function FormattedField({ value, onType, ...props }: Props) {
  const input = useRef<TextInput>(null);
  /** The caret before the newest key. Needed on phones, which don't report the caret with a change. */
  const before = useRef(value.length);
  const [caret, setCaret] = useState<{ behind: number }>();

  useLayoutEffect(() => {
    if (!caret) return;
    const at = placeBefore(value, caret.behind);
    before.current = at;
    // In a browser the function has another name. It also takes the focus, so only a focused field may call it.
    const field = input.current as unknown as HTMLInputElement | null;
    if (!field?.setSelectionRange) return input.current?.setSelection(at, at);
    const place = () => field === document.activeElement && field.setSelectionRange(at, at);
    place();
    // After a key that changes nothing, React writes the old text back later, which moves the caret again.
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
        const lostBlank = text.length === value.length - 1 && digitsOf(text) === digitsOf(value);
        onType(lostBlank ? text.slice(0, at).replace(/\d\D*$/, '') + behind : text);
      }}
    />
  );
}
