import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { SideScroll } from '#/components/lists/SideScroll';
import { Icon } from '#/components/pictures/Icon';
import { Picture } from '#/components/pictures/Picture';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { radius, space, touch, usePalette } from '#/components/theme';
import type { IconName } from '#/images/icons';
import { useIntoView } from './useIntoView';

export interface Chip<Value> {
  value: Value;
  label: string;
  /** A picture before the label, by key or address. */
  picture?: string;
  icon?: IconName;
  /** Marks the chip with a red dot, and is read by a screen reader in place of the dot. */
  news?: string;
}

interface Props<Value> {
  label: string;
  options: readonly Chip<Value>[];
  value: Value;
  /** The colour of the chosen chip, if a page has its own. */
  color?: string;
  /** Also called for the chip that is chosen already. */
  onPress: (value: Value) => void;
}

/** Choices in a row that scrolls sideways. The chosen chip is filled. */
export function Chips<Value extends string | number>(props: Props<Value>) {
  const { options, value, onPress, label } = props;
  const palette = usePalette();
  const color = props.color ?? palette.accent;
  const scroller = useRef(null);
  const place = useIntoView(scroller, value);
  return (
    <SideScroll
      scroller={scroller}
      role="tablist"
      aria-label={label}
      contentContainerStyle={styles.row}
    >
      {options.map((option) => {
        const chosen = option.value === value;
        return (
          <Pressable
            key={option.value}
            role="tab"
            aria-label={option.news && `${option.label}, ${option.news}`}
            aria-selected={chosen}
            onPress={() => onPress(option.value)}
            onLayout={place(option.value)}
            style={[
              styles.chip,
              { borderColor: palette.line, backgroundColor: palette.surface },
              chosen && { borderColor: color, backgroundColor: color },
            ]}
          >
            {option.picture && <Picture source={option.picture} style={styles.picture} />}
            {option.icon && (
              <Icon
                name={option.icon}
                size={18}
                color={chosen ? palette.onNavy : palette.inkSoft}
              />
            )}
            <Text preset="label" color={chosen ? palette.onNavy : palette.ink}>
              {option.label}
            </Text>
            {option.news && <View style={[styles.dot, { backgroundColor: palette.danger }]} />}
          </Pressable>
        );
      })}
    </SideScroll>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.s, paddingHorizontal: space.l, paddingVertical: space.s },
  chip: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
    borderWidth: 1,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  picture: { width: 24, height: 24, borderRadius: radius.s },
});
