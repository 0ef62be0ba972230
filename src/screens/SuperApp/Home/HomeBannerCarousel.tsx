import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type HomeBanner, miniMarketApi } from '#/api/miniMarketApi';
import { Touchable } from '#/components/Button';
import { Carousel } from '#/components/lists/Carousel';
import { Picture } from '#/components/pictures/Picture';
import { colors, radius, space } from '#/components/theme';
import { useContent } from '#/hooks/useContent';
import { useText } from '#/hooks/useText';
import { hasCode } from '#/utils/values';
import { bannerTarget } from './tileTarget';
import { useOpenTarget } from './useVisitor';

/** What the operator wants to be seen. */
export function HomeBannerCarousel({ again }: { again: unknown }) {
  const openTarget = useOpenTarget();
  const translate = useText();
  const [index, setIndex] = useState(0);
  const banners = useContent<HomeBanner[]>(async () => {
    const { message, record } = await miniMarketApi.getAllBanners({ role: 1 });
    return hasCode(message, 8084) ? record?.docs : undefined;
  }, again);

  if (banners === undefined) return <View style={styles.waiting} />;
  if (!banners?.length) return null;
  return (
    <Carousel
      label={translate('Promotions')}
      items={banners}
      itemKey={({ image }) => image}
      index={index}
      onSnap={setIndex}
      inset={space.l}
      gap={space.s}
      renderItem={({ image, link }, at) => (
        <Touchable
          label={`${translate('Promotions')} ${at + 1}`}
          onPress={() => openTarget((visitor) => bannerTarget(link, visitor))}
        >
          <Picture source={image} style={styles.picture} />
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
    backgroundColor: colors.line,
  },
});
