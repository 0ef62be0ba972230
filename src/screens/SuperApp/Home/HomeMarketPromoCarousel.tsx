import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type MarketBannerItem, miniMarketApi } from '#/api/miniMarketApi';
import { Button, Touchable } from '#/components/Button';
import { Carousel } from '#/components/lists/Carousel';
import { Picture } from '#/components/pictures/Picture';
import { SectionTitle } from '#/components/SectionTitle';
import { radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useContent } from '#/hooks/useContent';
import { useText } from '#/hooks/useText';
import { hasCode } from '#/utils/values';

/** The market's promo codes. Each picture opens the list of vouchers. */
export function HomeMarketPromoCarousel() {
  const router = useRouter();
  const translate = useText();
  const [index, setIndex] = useState(0);
  const banners = useContent<MarketBannerItem[]>(async () => {
    const { message, bannerJSON } = await miniMarketApi.getBanner({ role: 1 });
    return hasCode(message, 1513) ? bannerJSON?.items : undefined;
  });
  const open = () => router.open('VouchersSuperApp');

  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <SectionTitle tx="KestrelMarketPromoCodes" style={styles.title} />
        <Button text="More" small preset="plain" onPress={open} />
      </View>
      {!!banners?.length && (
        <Carousel
          label={translate('KestrelMarketPromoCodes')}
          items={banners}
          itemKey={({ src }) => src}
          index={index}
          onSnap={setIndex}
          loneDot
          inset={space.l}
          gap={space.s}
          renderItem={({ src }, at) => (
            <Touchable label={`${translate('KestrelMarketPromoCodes')} ${at + 1}`} onPress={open}>
              <Picture source={src} style={styles.picture} />
            </Touchable>
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space.s },
  head: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.l },
  title: { flex: 1 },
  picture: { width: '100%', aspectRatio: 9 / 4, borderRadius: radius.l },
});
