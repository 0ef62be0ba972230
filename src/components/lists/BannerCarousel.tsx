import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Picture } from '#/components/pictures/Picture';
import { radius, space, usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { Carousel } from './Carousel';

interface Banner {
  picture?: string;
  onPress: () => void;
}

interface Props {
  /** Undefined while the banners load; a grey box then keeps their place. */
  banners: Banner[] | null | undefined;
  /** Turns to the next banner by itself after so many milliseconds. */
  turnEvery?: number;
  /** Shows one banner at a time, as wide as the screen and so high. */
  height?: number;
}

/** Promotions: wide pictures, each with a page to open. */
export function BannerCarousel({ banners, turnEvery, height }: Props) {
  const translate = useText();
  const { line } = usePalette();
  const [index, setIndex] = useState(0);
  const wide = height !== undefined && [styles.wide, { height }];

  if (banners === undefined) {
    return <View style={[styles.waiting, wide, { backgroundColor: line }]} />;
  }
  if (!banners?.length) return null;
  return (
    <Carousel
      label={translate('Promotions')}
      items={banners}
      itemKey={(banner) => `${banners.indexOf(banner)} ${banner.picture}`}
      index={index}
      onSnap={setIndex}
      loneDot={!wide}
      turnEvery={turnEvery}
      inset={wide ? 0 : space.l}
      gap={wide ? 0 : space.s}
      renderItem={({ picture, onPress }, at) => (
        <Touchable label={`${translate('Promotions')} ${at + 1}`} onPress={onPress}>
          <Picture source={picture} otherwise="store" style={[styles.picture, wide]} />
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 9 / 4, borderRadius: radius.l },
  // As high as the banners with their dots.
  waiting: {
    aspectRatio: 9 / 4,
    marginHorizontal: space.l,
    marginBottom: 18,
    borderRadius: radius.l,
  },
  wide: { aspectRatio: undefined, marginHorizontal: 0, borderRadius: 0 },
});
