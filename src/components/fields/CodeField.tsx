import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { Text } from '#/components/Text';
import { colors, fonts, radius } from '#/components/theme';
import { typedCode } from '#/utils/typedCode';

interface Props {
  length: number;
  value: string;
  onChange: (code: string) => void;
  label: string;
  /** For a secret code: only the newest digit shows, and only for a moment. The system never fills in or saves it. */
  masked?: boolean;
  /** Underlined cells on a dark background, boxes on a light one. */
  tone?: 'dark' | 'light';
}

const peek = 600;
/** A longer touch opens the system's menu, for pasting. */
const longestTap = 400;

/**
 * A cell for each digit of a code. One text field lies over all cells, so that the user can paste a whole code, or
 * let the system fill it in.
 */
export function CodeField({ length, value, onChange, label, masked, tone = 'light' }: Props) {
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  /** The length of the code while its newest digit shows; 0 when all are masked. */
  const [shown, setShown] = useState(0);
  /** The right edge of each cell. */
  const ends = useRef<number[]>([]);
  const touched = useRef(0);
  const dark = tone === 'dark';

  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => setShown(0), peek);
    return () => clearTimeout(timer);
  }, [shown]);

  const write = (text: string) => {
    const code = typedCode(text, value, length);
    setShown(code.length > value.length ? code.length : 0);
    onChange(code);
    if (code.length === length) input.current?.blur();
  };

  /**
   * A tap on a typed digit deletes that digit and all after it. A complete code was refused, so the user types
   * it anew: a tap deletes all of it.
   */
  const cutAt = (x: number) => {
    const cell = ends.current.findIndex((end) => x < end);
    if (value.length === length) onChange('');
    else if (cell >= 0 && cell < value.length) onChange(value.slice(0, cell));
  };
  /** In a browser, a tap arrives as a click. */
  const click = {
    onClick: ({ nativeEvent }: { nativeEvent: MouseEvent }) => cutAt(nativeEvent.offsetX),
  };

  return (
    <View style={[styles.cells, dark && styles.darkCells]}>
      {Array.from({ length }, (_, index) => {
        const digit = value[index];
        const next = focused && index === value.length;
        return (
          <View
            key={index}
            aria-hidden
            onLayout={({ nativeEvent: { layout } }) =>
              (ends.current[index] = layout.x + layout.width)
            }
            style={[
              dark ? styles.line : styles.box,
              next && (dark ? styles.nextLine : styles.nextBox),
            ]}
          >
            <Text style={[styles.digit, dark && styles.darkDigit]}>
              {digit && masked && index + 1 !== shown ? '*' : digit}
            </Text>
          </View>
        );
      })}
      <TextInput
        ref={input}
        aria-label={label}
        value={value}
        onChangeText={write}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onPressIn={() => (touched.current = Date.now())}
        onPressOut={({ nativeEvent }) => {
          if (Date.now() - touched.current < longestTap) cutAt(nativeEvent.locationX);
        }}
        {...click}
        inputMode="numeric"
        secureTextEntry={masked}
        autoComplete={masked ? 'off' : 'one-time-code'}
        textContentType={masked ? 'none' : 'oneTimeCode'}
        selectionHandleColor="transparent"
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  darkCells: { paddingHorizontal: 20 },
  // Lies over the cells, so that the system's menu can paste. Not fully invisible: iOS would send it no touches.
  input: { ...StyleSheet.absoluteFill, opacity: 0.011 },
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
