import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { financeApi, type FinancePage } from '#/api/financeApi';
import { Carousel } from '#/components/lists/Carousel';
import { Picture } from '#/components/pictures/Picture';
import { colors, space } from '#/components/theme';
import { useContent } from '#/hooks/useContent';
import { hasCode } from '#/utils/values';

/** The campaigns for a product, from edge to edge. */
export function Banners({ page }: { page: FinancePage }) {
  const [index, setIndex] = useState(0);
  const banners = useContent(async () => {
    const { message, result } = await financeApi.getMobileBanner({ page });
    return hasCode(message, 8080) && Array.isArray(result) ? result : undefined;
  });

  if (banners === undefined)
    return <View style={[styles.banners, styles.picture, styles.waiting]} />;
  if (!banners?.length) return null;
  return (
    <View style={styles.banners}>
      <Carousel
        label="Campaigns"
        items={banners}
        itemKey={(banner) => banners.indexOf(banner)}
        index={index}
        onSnap={setIndex}
        turnEvery={5000}
        gap={0}
        renderItem={({ image }) => <Picture source={image} style={styles.picture} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banners: { marginTop: -space.l, marginHorizontal: -space.l },
  // As high as the banners with their dots.
  waiting: { marginBottom: 18 },
  picture: { aspectRatio: 390 / 281, backgroundColor: colors.accentSoft },
});
