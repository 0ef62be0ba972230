import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Carousel } from '#/components/lists/Carousel';
import { Picture } from '#/components/pictures/Picture';
import { PictureViewer } from '#/components/pictures/PictureViewer';
import { Text } from '#/components/Text';
import { inkOn, radius, space, usePalette } from '#/components/theme';

interface Props {
  /** What the pictures show. */
  name?: string;
  pictures: readonly string[];
  /** The discount. */
  off?: string;
}

/** The pictures of a product, one at a time over the whole width. A tap opens the `PictureViewer`. */
export function Gallery({ name = '', pictures, off }: Props) {
  const { width } = useWindowDimensions();
  const palette = usePalette();
  const [at, setAt] = useState(0);
  /** The picture that was tapped. */
  const [large, setLarge] = useState<number>();
  const square = { width, height: width };

  if (!pictures.length) return <Picture source={null} otherwise="cart" style={square} />;
  return (
    <View style={square}>
      <Carousel
        label={name}
        items={pictures}
        itemKey={(source) => source}
        index={at}
        onSnap={setAt}
        gap={0}
        mostDots={0}
        renderItem={(source, index) => (
          <Touchable
            label={`${name}, ${index + 1}/${pictures.length}`}
            onPress={() => setLarge(index)}
            style={[square, { backgroundColor: palette.accentSoft }]}
          >
            {Math.abs(index - at) <= 1 && <Picture source={source} style={square} />}
          </Touchable>
        )}
      />
      {off && (
        <View style={[styles.off, { backgroundColor: palette.danger }]}>
          <Text preset="strong" color={inkOn(palette.danger)}>
            {off}
          </Text>
        </View>
      )}
      <View style={styles.count} aria-hidden>
        <Text preset="label" color="#FFFFFF">{`${at + 1}/${pictures.length}`}</Text>
      </View>
      <PictureViewer
        open={large !== undefined}
        onClose={() => setLarge(undefined)}
        pictures={pictures}
        start={large}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  off: {
    position: 'absolute',
    left: 0,
    bottom: space.l,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderTopRightRadius: radius.s,
    borderBottomRightRadius: radius.s,
  },
  count: {
    position: 'absolute',
    right: space.l,
    bottom: space.l,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(10, 16, 24, 0.55)',
    pointerEvents: 'none',
  },
});
