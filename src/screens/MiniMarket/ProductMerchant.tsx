import { StyleSheet, View } from 'react-native';

import { miniMarketApi } from '#/api/miniMarketApi';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useContent } from '#/hooks/useContent';
import { marketPicture } from '#/utils/marketView';

/** The merchant of a product. The row keeps its space while the merchant loads. */
export function ProductMerchant({ email }: { email?: string }) {
  const merchant = useContent(async () =>
    email ? (await miniMarketApi.getMerchantDetail({ email })).merchant : undefined,
  );
  if (email && merchant === null) return null;
  return (
    <View style={styles.row}>
      <Picture
        source={marketPicture(merchant?.assets?.at(-1)?.src)}
        otherwise="store"
        style={styles.picture}
      />
      <Text preset="strong">{merchant?.name}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  picture: { width: 25, height: 25, borderRadius: 12.5, overflow: 'hidden' },
});
