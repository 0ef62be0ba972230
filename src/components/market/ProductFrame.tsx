import { type ComponentProps, type ReactNode, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { MarketProduct } from '#/api/market';
import { Toast } from '#/components/dialogs/Toast';
import { Screen } from '#/components/frames/Screen';
import { SideScroll } from '#/components/lists/SideScroll';
import { Spinner } from '#/components/lists/Spinner';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { hasNativeDriver, space, tones, touch } from '#/components/theme';
import type { TextKey } from '#/i18n/types';
import { amountOf, displayPrice, picturesOf } from '#/utils/marketView';
import { rm } from '#/utils/values';
import { Gallery } from './Gallery';
import { ProductImageSlide } from './ProductImageSlide';

interface Props extends Pick<ComponentProps<typeof Screen>, 'busy' | 'footer' | 'footerGround'> {
  tone: 'market' | 'bexa';
  /** Undefined until the first data is loaded. */
  product?: MarketProduct;
  /** True while the rest of the product loads. */
  loading?: boolean;
  /** Draws the header, which lies over the pictures, and over the texts once the page has scrolled. */
  head: (overPictures: boolean) => ReactNode;
  priceText?: (amount: number) => string;
  /** Shown beside the name. */
  mark?: ReactNode;
  /** Shown under the price. */
  children?: ReactNode;
  /** Confirms in a toast what the user has just done. */
  notice?: TextKey;
  /** Shown after the texts. */
  below?: ReactNode;
}

/** The page of a product in both markets: pictures, name, price and texts under a fixed header. */
export function ProductFrame(props: Props) {
  const {
    tone,
    product,
    loading,
    head,
    priceText = rm,
    mark,
    children,
    notice,
    below,
    ...frame
  } = props;
  const palette = tones[tone];
  const { width, height } = useWindowDimensions();
  const [overPictures, setOverPictures] = useState(true);
  const [offset] = useState(() => new Animated.Value(0));

  const price = product && displayPrice(product);
  const amount = amountOf(price);
  const off = Number(price?.discountPercent) || 0;
  const [{ summary = '', details = '' } = {}] = product?.productDetails ?? [];

  // The pictures scroll at half the speed of the page.
  const translateY = offset.interpolate({
    inputRange: [0, width],
    outputRange: [0, width / 2],
    extrapolate: 'clamp',
  });

  return (
    <Screen
      {...frame}
      tone={tone}
      statusBar={tone === 'market' ? 'dark' : 'light'}
      scroll={false}
      padded={false}
    >
      <Animated.ScrollView
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: hasNativeDriver,
          listener: (event: { nativeEvent: { contentOffset: { y: number } } }) =>
            setOverPictures(Math.ceil(event.nativeEvent.contentOffset.y) <= height / 4),
        })}
        style={styles.page}
      >
        <Animated.View style={{ height: width, transform: [{ translateY }] }}>
          {product ? (
            <Gallery
              name={product.name}
              pictures={picturesOf(product)}
              off={off > 0 ? `${off}% OFF` : undefined}
            />
          ) : (
            <View style={[styles.waiting, { backgroundColor: palette.accentSoft }]}>
              <Spinner />
            </View>
          )}
        </Animated.View>
        <View style={[styles.texts, { backgroundColor: palette.page }]}>
          <View style={styles.name}>
            <Text preset="title" role={product && 'heading'} style={styles.title}>
              {product?.name}
            </Text>
            {mark}
          </View>
          {(amount !== undefined || !product) && (
            <View style={styles.price}>
              <Text preset="figure" color={off > 0 ? palette.danger : palette.ink}>
                {amount === undefined ? '–' : priceText(amount)}
              </Text>
              {off > 0 && <Text style={styles.before}>{priceText(Number(price!.figure))}</Text>}
            </View>
          )}
          {children}
          {!!product?.outlets?.length && (
            <SideScroll contentContainerStyle={styles.outlets}>
              {product.outlets.map((outlet, at) => (
                <ProductImageSlide key={at} item={outlet} />
              ))}
            </SideScroll>
          )}
          {product && loading && !summary && <Spinner />}
          <Section tx="ProductInformation" text={summary} />
          <Section tx="ProductSpecification" text={details} />
          {below}
        </View>
      </Animated.ScrollView>
      {notice && <Toast low tx={notice} />}
      <View style={styles.head}>{head(overPictures)}</View>
    </Screen>
  );
}

const Section = ({ tx, text }: { tx: TextKey; text: string }) =>
  !!text && (
    <View style={styles.section}>
      <SectionTitle tx={tx} />
      <Text>{text}</Text>
    </View>
  );

const styles = StyleSheet.create({
  page: { flex: 1 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  head: { position: 'absolute', top: 0, left: 0, right: 0 },
  texts: {
    flexGrow: 1,
    gap: space.l,
    padding: space.l,
    paddingTop: space.s,
    paddingBottom: space.xxl,
  },
  name: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  // The first line of the title is level with the marks.
  title: { flex: 1, paddingVertical: (touch - 28) / 2 },
  price: {
    marginTop: -space.m,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    gap: space.m,
  },
  before: { textDecorationLine: 'line-through' },
  outlets: { gap: space.m },
  section: { gap: space.s },
});
