import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { CheckBadge } from '#/components/pictures/CheckBadge';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { useLargeType } from '#/hooks/useLargeType';
import type { IconName } from '#/images/icons';

export interface GridChoice<Value> {
  value: Value;
  label: string;
  /** A second line: a price, a validity. */
  note?: string;
  picture?: string;
  /** Shown in place of a picture. */
  icon?: IconName;
  disabled?: boolean;
}

interface Props<Value> {
  /** Names the group to a screen reader. */
  label: string;
  options: readonly GridChoice<Value>[];
  value?: Value | null;
  onChange: (value: Value) => void;
  columns?: number;
  /** The chosen option gets a tick in its corner. */
  marked?: boolean;
  /** The chosen option is dark. */
  dark?: boolean;
}

/** A choice among options that all show at once: amounts, packs, colours. */
export function ChoiceGrid<Value extends string | number>(props: Props<Value>) {
  const { label, options, value, onChange, columns = 3, marked, dark } = props;
  const palette = usePalette();
  const chosenInk = dark ? palette.onNavy : palette.accentInk;
  const most = useLargeType() ? 2 : columns;
  return (
    <View role="radiogroup" aria-label={label} style={styles.grid}>
      {options.map((option) => {
        const chosen = option.value === value;
        return (
          <View
            key={option.value}
            style={[styles.cell, { width: `${100 / Math.min(columns, most)}%` }]}
          >
            <Touchable
              role="radio"
              label={[option.label, option.note].filter(Boolean).join(', ')}
              aria-checked={chosen}
              disabled={option.disabled}
              onPress={() => onChange(option.value)}
              style={[
                styles.choice,
                (option.picture || option.icon) && styles.pictured,
                { borderColor: palette.line, backgroundColor: palette.surface },
                chosen && { borderColor: palette.accent, backgroundColor: palette.accentSoft },
                chosen && dark && { borderColor: palette.navy, backgroundColor: palette.navy },
              ]}
            >
              {option.picture && (
                <Picture source={option.picture} fit="contain" style={styles.picture} />
              )}
              {option.icon && <IconDisc name={option.icon} />}
              <Text preset="strong" color={chosen ? chosenInk : palette.ink} center>
                {option.label}
              </Text>
              {option.note && (
                <Text preset="small" center>
                  {option.note}
                </Text>
              )}
              {marked && chosen && <CheckBadge />}
            </Touchable>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -space.s / 2 },
  cell: { padding: space.s / 2 },
  choice: {
    flexGrow: 1,
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingVertical: space.s,
    paddingHorizontal: space.xs,
    borderWidth: 1.5,
    borderRadius: radius.m,
  },
  // The pictures of a row stay at one height when one of the names takes two lines.
  pictured: { justifyContent: 'flex-start' },
  picture: { width: 48, height: 32 },
});
