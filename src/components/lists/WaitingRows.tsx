import { StyleSheet, View } from 'react-native';

import { radius, space, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';

interface Props {
  /** The number of cards side by side. */
  columns?: number;
  height?: number;
}

/** Grey rows in place of a list while its first page loads. */
export function WaitingRows({ columns = 1, height }: Props) {
  const translate = useText();
  const { line } = usePalette();
  return (
    <View
      role="progressbar"
      aria-label={translate('Loading')}
      style={[styles.rows, columns === 1 && styles.single]}
    >
      {Array.from({ length: 2 * columns + 2 }, (_, at) => (
        <View
          key={at}
          style={{ width: `${100 / columns}%`, padding: columns > 1 ? space.s / 2 : 0 }}
        >
          <View
            style={[
              styles.row,
              { height: height ?? (columns > 1 ? 200 : 76), backgroundColor: line },
            ]}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { flexDirection: 'row', flexWrap: 'wrap' },
  single: { gap: space.m },
  row: { borderRadius: radius.l },
});
