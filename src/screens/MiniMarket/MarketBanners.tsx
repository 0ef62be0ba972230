import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type MarketBanner, miniMarketApi } from '#/api/miniMarketApi';
import { Touchable } from '#/components/Button';
import { Carousel } from '#/components/lists/Carousel';
import { Picture } from '#/components/pictures/Picture';
import { radius, space, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useContent } from '#/hooks/useContent';
import { useText } from '#/hooks/useText';
import { marketPicture } from '#/utils/market';
import { hasCode } from '#/utils/values';

/** What the market wants to be seen: a banner leads to a product or to a merchant. */
export function MarketBanners() {
  const translate = useText();
  const router = useRouter();
  const { line } = usePalette();
  const [index, setIndex] = useState(0);
  const banners = useContent(async () => {
    const { message, bannerJSON } = await miniMarketApi.getBanner({ role: 1 });
    return hasCode(message, 1513) ? bannerJSON?.items : undefined;
  });

  const follow = ({ isProduct, productId, merchantId }: MarketBanner) => {
    if (isProduct === 'true') {
      router.push('ProductDetail', { selectedItem: productId, productService: false });
    } else if (merchantId) router.open('MerchantScreen', { selectedMerchant: merchantId });
  };

  if (banners === undefined) return <View style={[styles.waiting, { backgroundColor: line }]} />;
  if (!banners?.length) return null;
  return (
    <Carousel
      label={translate('Promotions')}
      items={banners}
      itemKey={(banner) => banners.indexOf(banner)}
      index={index}
      onSnap={setIndex}
      turnEvery={5000}
      inset={space.l}
      gap={space.s}
      renderItem={(banner, at) => (
        <Touchable label={`${translate('Promotions')} ${at + 1}`} onPress={() => follow(banner)}>
          <Picture source={marketPicture(banner.src)} otherwise="store" style={styles.picture} />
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
