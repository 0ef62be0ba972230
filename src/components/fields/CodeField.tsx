import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';

import { Text } from '#/components/Text';
import { colors, fonts, radius } from '#/components/theme';

interface Props {
  length: number;
  value: string;
  /** `cut` says that a tap on a cell took digits away. */
  onChange: (code: string, cut?: boolean) => void;
  label: string;
  /** A secret: only the newest digit shows, for a moment, and nothing fills or keeps it. */
  masked?: boolean;
  /** Underlined cells on a dark ground, boxes on a light one. */
  tone?: 'dark' | 'light';
}

const peek = 600;

/** One cell for each digit of a code, over a single text field: a code can be pasted or autofilled. */
export function CodeField({ length, value, onChange, label, masked, tone = 'light' }: Props) {
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  /** The length at which the newest digit still shows. */
  const [shown, setShown] = useState(0);
  const dark = tone === 'dark';

  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => setShown(0), peek);
    return () => clearTimeout(timer);
  }, [shown]);

  const write = (text: string) => {
    const code = text.replace(/\D/g, '').slice(0, length);
    setShown(code.length > value.length ? code.length : 0);
    onChange(code);
    if (code.length === length) input.current?.blur();
  };

  return (
    <View style={[styles.cells, dark && styles.darkCells]}>
      <TextInput
        ref={input}
        aria-label={label}
        value={value}
        onChangeText={write}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        inputMode="numeric"
        maxLength={length}
        secureTextEntry={masked}
        autoComplete={masked ? 'off' : 'one-time-code'}
        textContentType={masked ? 'none' : 'oneTimeCode'}
        caretHidden
        style={styles.input}
      />
      {Array.from({ length }, (_, index) => {
        const digit = value[index];
        const next = focused && index === value.length;
        return (
          <Pressable
            key={index}
            aria-hidden
            tabIndex={-1}
            // A tap on a typed digit takes it away, with all that follow.
            onPress={() => {
              if (index < value.length) onChange(value.slice(0, index), true);
              input.current?.focus();
            }}
            style={[
              dark ? styles.line : styles.box,
              next && (dark ? styles.nextLine : styles.nextBox),
            ]}
          >
            <Text style={[styles.digit, dark && styles.darkDigit]}>
              {digit && masked && index + 1 !== shown ? '*' : digit}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  darkCells: { paddingHorizontal: 20 },
  // Lies under the cells, where the system finds it for autofill.
  input: { ...StyleSheet.absoluteFill, opacity: 0 },
  box: {
    flex: 1,
    maxWidth: 52,
    height: 56,
    borderRadius: radius.m,
    borderWidth: 1.5,
    borderColor: colors.line,
    backgroundColor: colors.surface,
    alignItems: 'center',
    justifyContent: 'center',
  },
  nextBox: { borderColor: colors.accent },
  line: {
    flex: 1,
    maxWidth: 40,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '#FFFFFF',
  },
  nextLine: { borderBottomWidth: 3 },
  digit: { ...fonts.medium, fontSize: 24, lineHeight: 38 },
  darkDigit: { color: '#FFFFFF' },
});
