import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { radius } from '#/components/theme';
import { Picture } from './Picture';

interface Props {
  source?: string | null;
  label?: string;
}

/**
 * A picture as wide as the page and in its own proportions, so that a poster can be read. Takes the room of a
 * wide picture until its size is known.
 */
export function WholePicture({ source, label }: Props) {
  const { height } = useWindowDimensions();
  const [shape, setShape] = useState(16 / 9);
  return (
    <Picture
      source={source}
      label={label}
      otherwise="picture"
      fit="contain"
      onShown={(size) => size?.height && setShape(size.width / size.height)}
      style={[styles.picture, { aspectRatio: shape, maxHeight: height * 0.55 }]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', borderRadius: radius.m },
});
