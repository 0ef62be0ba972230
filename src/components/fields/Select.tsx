import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Sheet } from '#/components/dialogs/Sheet';
import { Icon } from '#/components/pictures/Icon';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { FieldError } from './FieldError';
import { fieldStyles } from './fieldStyles';
import { SearchField } from './SearchField';

export interface Choice<Value> {
  value: Value;
  label: string;
  icon?: IconName;
  /** A picture in place of the icon, by key or address. */
  picture?: string;
  /** Shown, but can't be chosen now. */
  disabled?: boolean;
}

interface Props<Value> {
  tx?: TextKey;
  title?: string;
  /** Marks the title with a red star. */
  required?: boolean;
  placeholder: string;
  choices: readonly Choice<Value>[];
  value?: Value | null;
  onChange: (value: Value) => void;
  error?: string;
  disabled?: boolean;
}

/** A list with more choices than this gets a search field. */
const many = 15;

/** A field that offers its choices in a sheet at the bottom, where the thumb is. */
export function Select<Value extends string | number>(props: Props<Value>) {
  const { tx, title, required, placeholder, choices, value, onChange, error, disabled } = props;
  const translate = useText();
  const colors = usePalette();
  const { height } = useWindowDimensions();
  /** The choices with which the sheet has opened. One that comes later would move the others under the finger. */
  const [held, hold] = useState<typeof choices>();
  const name = tx ? translate(tx) : title;
  const chosen = choices.find((choice) => choice.value === value);

  const [sought, setSought] = useState('');
  const all = held?.length ? held : choices;
  const isLong = all.length > many;
  const wanted = isLong ? sought.trim().toLowerCase() : '';
  const isWanted = ({ label }: Choice<Value>) => String(label).toLowerCase().includes(wanted);
  const offered = wanted ? all.filter(isWanted) : all;
  const close = () => {
    hold(undefined);
    setSought('');
  };

  return (
    <View style={fieldStyles.field}>
      {name && (
        <Text preset="label">
          {name}
          {required && <Text color={colors.danger}> *</Text>}
        </Text>
      )}
      <Touchable
        label={[`${name ?? placeholder}: ${chosen?.label ?? placeholder}`, error]
          .filter(Boolean)
          .join(', ')}
        aria-haspopup="listbox"
        disabled={disabled}
        onPress={() => hold(choices)}
        style={[
          fieldStyles.box,
          styles.box,
          { backgroundColor: colors.field, borderColor: colors.edge },
          error ? { borderColor: colors.danger, backgroundColor: colors.dangerSoft } : undefined,
        ]}
      >
        <Sign choice={chosen} />
        <Text style={styles.value} color={chosen ? colors.ink : colors.inkFaint} numberOfLines={2}>
          {chosen?.label ?? placeholder}
        </Text>
        <Icon name="chevronDown" size={20} color={colors.inkSoft} />
      </Touchable>
      <FieldError text={error} />
      <Sheet
        open={!!held}
        title={name ?? placeholder}
        onClose={close}
        // Keeps its height while a search shortens the list, or the search field would move behind the keyboard.
        height={isLong ? height * 0.75 : undefined}
        above={isLong && <SearchField value={sought} onChangeText={setSought} />}
        padded={false}
      >
        {offered.map((choice) => (
          <Touchable
            key={choice.value}
            label={choice.label}
            disabled={choice.disabled}
            accessibilityState={{ selected: choice.value === value }}
            onPress={() => {
              close();
              onChange(choice.value);
            }}
            style={styles.choice}
          >
            <Sign choice={choice} />
            <Text style={styles.value}>{choice.label}</Text>
            {choice.value === value && <Icon name="check" size={20} color={colors.accent} />}
          </Touchable>
        ))}
      </Sheet>
    </View>
  );
}

function Sign({ choice }: { choice?: Pick<Choice<never>, 'icon' | 'picture'> }) {
  const { inkSoft } = usePalette();
  if (choice?.picture)
    return <Picture source={choice.picture} fit="contain" style={styles.picture} />;
  return choice?.icon ? <Icon name={choice.icon} size={22} color={inkSoft} /> : null;
}

const styles = StyleSheet.create({
  box: { paddingVertical: 4 },
  picture: { width: 36, height: 24 },
  value: { flex: 1, fontSize: 16 },
  choice: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.xl,
  },
});
