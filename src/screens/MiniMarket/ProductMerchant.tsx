import { StyleSheet } from 'react-native';

import { miniMarketApi } from '#/api/miniMarketApi';
import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useContent } from '#/hooks/useContent';
import { useText } from '#/hooks/useText';
import { marketPicture } from '#/utils/marketView';

/** The merchant of a product. A tap opens their shop. The row keeps its space while the merchant loads. */
export function ProductMerchant({ email }: { email?: string }) {
  const router = useRouter();
  const translate = useText();
  const { inkFaint } = usePalette();
  const merchant = useContent(async () =>
    email ? (await miniMarketApi.getMerchantDetail({ email })).merchant : undefined,
  );
  if (email && merchant === null) return null;
  return (
    <Touchable
      label={merchant ? undefined : translate('Loading')}
      disabled={!merchant}
      onPress={() => router.push('MerchantScreen', { selectedMerchant: email })}
      style={styles.row}
    >
      <Picture
        source={marketPicture(merchant?.assets?.at(-1)?.src)}
        otherwise="store"
        style={styles.picture}
      />
      <Text preset="strong">{merchant?.name}</Text>
      {merchant && <Icon name="chevronRight" size={16} color={inkFaint} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // High enough for a finger, without more distance to the texts around it.
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginVertical: -space.s },
  picture: { width: 25, height: 25, borderRadius: 12.5, overflow: 'hidden' },
});
