import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { MarketMerchant } from '#/api/market';
import { miniMarketApi } from '#/api/miniMarketApi';
import { IconButton, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { Screen } from '#/components/frames/Screen';
import { ProductGrid } from '#/components/market/ProductGrid';
import { Avatar } from '#/components/pictures/Avatar';
import { Icon } from '#/components/pictures/Icon';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { shadow, space, tones, touch } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { grantedAtMarket, Refusal } from '#/utils/answers';
import { marketPicture, pageOf } from '#/utils/marketView';
import { marketRefusal } from '#/utils/messages';

const palette = tones.market;

/** The shop of one merchant. */
export function MerchantScreen() {
  const { selectedMerchant } = useParams<{ selectedMerchant: string }>();
  const email = String(selectedMerchant ?? '');
  const router = useRouter();
  const translate = useText();
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [merchant, setMerchant] = useState<MarketMerchant>();
  const [total, setTotal] = useState<number>();
  const [scrolled, setScrolled] = useState(false);

  const readMerchant = async () => {
    const answer = await miniMarketApi.getMerchantDetail({ email });
    if (!answer?.merchant) throw new Refusal(marketRefusal(answer));
    setMerchant(answer.merchant);
  };
  // Reads the merchant together with the first products, so that "Retry" covers both.
  const list = usePagedList(async (page) => {
    const [answer] = await Promise.all([
      miniMarketApi.getMerchantProducts({ merchant: email, page }),
      page === 1 && readMerchant(),
    ]);
    const { result } = grantedAtMarket(answer, 1068);
    if (result?.total !== undefined) setTotal(Number(result.total));
    return pageOf(answer, page);
  });
  useListDialog(list, router.back);

  return (
    <Screen tone="market" statusBar={scrolled ? 'dark' : 'light'} scroll={false} padded={false}>
      <ProductGrid
        list={list}
        onScroll={(offset) => setScrolled(offset > height * 0.15)}
        header={
          <View style={styles.front}>
            <Picture
              source={marketPicture(merchant?.image)}
              otherwise="store"
              style={{ width: '100%', height: height * 0.3 }}
            />
            <Card style={styles.card}>
              <Touchable
                label={merchant ? undefined : translate('Loading')}
                disabled={!merchant}
                onPress={() => router.open('MerchantDetailScreen', { merchantDetails: merchant })}
                style={styles.merchant}
              >
                <Avatar source={marketPicture(merchant?.assets?.at(-1)?.src)} size={50} />
                <Text preset="heading" numberOfLines={2} style={styles.name}>
                  {merchant?.name}
                </Text>
                <Icon name="chevronRight" size={18} color={palette.inkFaint} />
              </Touchable>
              <View style={styles.total}>
                <Text preset="title">{total ?? '–'}</Text>
                <Text tx="Products" preset="small" />
              </View>
            </Card>
          </View>
        }
      />
      <View style={[styles.head, { paddingTop: top + space.s }, scrolled && styles.bar]}>
        <IconButton
          icon="chevronLeft"
          label="Back"
          color={scrolled ? palette.ink : palette.onNavy}
          onPress={router.back}
          style={[styles.back, !scrolled && styles.glass]}
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // Cancels the padding of the grid, to reach the edges of the screen.
  front: { marginTop: -space.m, marginHorizontal: -space.m, marginBottom: space.m },
  card: { marginTop: -space.xxl * 2, marginHorizontal: space.l },
  merchant: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1 },
  total: { alignItems: 'center' },
  head: { position: 'absolute', top: 0, left: 0, right: 0, padding: space.s },
  bar: { backgroundColor: palette.surface, ...shadow },
  back: { borderRadius: touch / 2 },
  glass: { backgroundColor: 'rgba(60, 68, 78, 0.8)' },
});
