import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { NewsItem } from '#/api/dashboardApi';
import { Button, IconButton, Touchable } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { Carousel } from '#/components/lists/Carousel';
import { Picture } from '#/components/pictures/Picture';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { root } from '#/store/actions';

/** Shows the operator's news and promotions over a line dashboard, once a day. */
export function PromoNewsPopUp() {
  const translate = useText();
  const router = useRouter();
  const dispatch = useAppDispatch();
  const { width, height } = useWindowDimensions();
  const [cardCurrentIndex, setCard] = useState(0);
  const wanted = useAppSelector((state) => state.root.popUpPromoNews);
  const items = useAppSelector((state) => state.root.popUpPromoNewsData);
  // A newer list may be shorter than the last one.
  const index = Math.min(cardCurrentIndex, items.length - 1);

  const close = () => dispatch(root.updatePopUpPromoNews(false));
  const read = (item: NewsItem) => {
    close();
    const { createdAt: date, title: data, description: body, id } = item;
    router.open('news', { date, data, body, object: item, contentID: null, id });
  };

  const wide = Math.min(width * 0.8, 400);
  return (
    <Overlay open={wanted && items.length > 0}>
      <View style={[styles.box, { width: wide, maxHeight: Math.min(height * 0.8, wide * 1.7) }]}>
        <View style={styles.head}>
          <SectionTitle tx="NewsPromotions" numberOfLines={2} style={styles.heading} />
          <IconButton icon="close" label="Close" onPress={close} />
        </View>
        <ScrollView>
          <Carousel
            label={translate('NewsPromotions')}
            items={items}
            itemKey={(item) => item.id ?? item.title ?? ''}
            index={index}
            onSnap={setCard}
            loneDot
            renderItem={(item) => (
              <Touchable onPress={() => read(item)} style={styles.card}>
                <Picture
                  source={item.image}
                  otherwise="picture"
                  fit="contain"
                  style={styles.picture}
                />
                <Text preset="strong" numberOfLines={1}>
                  {item.title}
                </Text>
                <Text preset="small" numberOfLines={2}>
                  {item.shortDescription}
                </Text>
              </Touchable>
            )}
          />
        </ScrollView>
        <Button tx="MoreDetail" onPress={() => read(items[index]!)} style={styles.more} />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: radius.l, overflow: 'hidden', backgroundColor: colors.surface },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: space.l },
  heading: { flex: 1 },
  picture: {
    width: '100%',
    aspectRatio: 1,
    borderRadius: radius.m,
    // Fills the square above and below a wide banner.
    backgroundColor: colors.field,
  },
  card: { gap: space.s, paddingHorizontal: space.l },
  // On a small phone, only this leaves room for the dots.
  more: { margin: space.l, marginTop: space.s },
});
