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
}

/** Promotions: wide pictures, each with a page to open. */
export function BannerCarousel({ banners, turnEvery }: Props) {
  const translate = useText();
  const { line } = usePalette();
  const [index, setIndex] = useState(0);

  if (banners === undefined) return <View style={[styles.waiting, { backgroundColor: line }]} />;
  if (!banners?.length) return null;
  return (
    <Carousel
      label={translate('Promotions')}
      items={banners}
      itemKey={(banner) => `${banners.indexOf(banner)} ${banner.picture}`}
      index={index}
      onSnap={setIndex}
      loneDot
      turnEvery={turnEvery}
      inset={space.l}
      gap={space.s}
      renderItem={({ picture, onPress }, at) => (
        <Touchable label={`${translate('Promotions')} ${at + 1}`} onPress={onPress}>
          <Picture source={picture} otherwise="store" style={styles.picture} />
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
});
