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
  /** Shows "*" in place of the digits, the newest one after a moment. */
  masked?: boolean;
  /** Underlined cells on a dark ground, boxes on a light one. */
  tone?: 'dark' | 'light';
}

const peek = 600;

/** One cell for each digit of a code, over a single text field: a code can be pasted or autofilled. */
export function CodeField({ length, value, onChange, label, masked, tone = 'light' }: Props) {
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  const [hidden, setHidden] = useState(0);
  const dark = tone === 'dark';

  useEffect(() => {
    const timer = setTimeout(() => setHidden(value.length), value.length > hidden ? peek : 0);
    return () => clearTimeout(timer);
  }, [value, hidden]);

  const write = (text: string) => {
    const code = text.replace(/\D/g, '').slice(0, length);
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
        autoComplete={masked ? 'off' : 'one-time-code'}
        textContentType="oneTimeCode"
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
              {digit && masked && index < hidden ? '*' : digit}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  darkCells: { justifyContent: 'space-evenly', gap: 0, paddingHorizontal: 20 },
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
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '#FFFFFF',
  },
  nextLine: { borderBottomWidth: 3 },
  digit: { ...fonts.medium, fontSize: 24, lineHeight: 38 },
  darkDigit: { color: '#FFFFFF' },
});
