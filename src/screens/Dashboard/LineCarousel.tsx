import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '#/components/Button';
import { Carousel } from '#/components/Carousel';
import { Text } from '#/components/Text';
import { colors, fonts, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { LineView } from '#/utils/lineView';

interface Props {
  lines: LineView[];
  index: number;
  onSnap: (index: number) => void;
  renderLine: (line: LineView, index: number) => ReactNode;
}

/** The lines one at a time: which one it is, the arrows to its neighbours, and its card. */
export function LineCarousel({ lines, index, onSnap, renderLine }: Props) {
  const translate = useText();
  const line = lines[index];
  if (!line) return null;

  return (
    <View style={styles.carousel}>
      <View style={styles.row}>
        <IconButton
          icon="chevronLeft"
          color={colors.onNavy}
          label="Previous line"
          disabled={index === 0}
          onPress={() => onSnap(index - 1)}
        />
        <View style={styles.line} aria-live="polite">
          <Text preset="small" color={colors.onNavySoft} numberOfLines={1}>
            {line.plan}
          </Text>
          <View style={styles.number}>
            <Text preset="title" color={colors.onNavy}>
              {line.number}
            </Text>
            <Text
              color={line.statusColor}
              style={[
                styles.pill,
                line.status === 'Active' && styles.lit,
                { borderColor: line.statusColor },
              ]}
            >
              {line.status}
            </Text>
          </View>
        </View>
        <IconButton
          icon="chevronRight"
          color={colors.onNavy}
          label="Next line"
          disabled={index === lines.length - 1}
          onPress={() => onSnap(index + 1)}
        />
      </View>
      <Carousel
        label={translate('MobileNumber')}
        items={lines}
        itemKey={({ number }) => number}
        renderItem={renderLine}
        index={index}
        onSnap={onSnap}
        share={0.9}
        dotColor={colors.onNavy}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The cards reach the edges of the window.
  carousel: { gap: space.m, marginHorizontal: -space.s, paddingBottom: space.xl },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  line: { flex: 1, alignItems: 'center' },
  number: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  pill: {
    ...fonts.medium,
    fontSize: 12,
    lineHeight: 16,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: radius.pill,
    backgroundColor: '#0B1117',
    overflow: 'hidden',
  },
  lit: { backgroundColor: colors.surface },
});
