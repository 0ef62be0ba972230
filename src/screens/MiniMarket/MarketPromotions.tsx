/*
 * Reads up to ten promotions when it mounts and lays them over the market's home as a carousel.
 * The dialog opens by itself once the read has brought at least one, and closing it sets a flag
 * that lasts until the component is mounted again. It watches no counter of the home, so a pull
 * there neither reads the promotions again nor reopens the dialog.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { miniMarketApi } from '#/api/miniMarketApi';
import { IconButton } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { Carousel } from '#/components/lists/Carousel';
import { WholePicture } from '#/components/pictures/WholePicture';
import { radius, space, usePalette } from '#/components/theme';
import { useFreshContent } from '#/hooks/useContent';
import { useText } from '#/hooks/useText';
import { grantedAtMarket } from '#/utils/answers';
import { marketPicture } from '#/utils/marketView';

/** The market's promotions in a dialog, shown once each time the market's home opens. */
export function MarketPromotions() {
  const translate = useText();
  const { surface } = usePalette();
  // The box and its pictures are shares of this height. With 800 the box is 496 high and a picture
  // 400, which leaves 96 for the close button, the padding and whatever the carousel adds.
  const { height } = useWindowDimensions();
  // Stored as closed rather than open, so that the arrival of the promotions is enough to open the
  // dialog and no effect is needed.
  const [closed, setClosed] = useState(false);
  // The carousel reports each snap, and the new index is handed back to it.
  const [index, setIndex] = useState(0);
  const read = async () => {
    // 1117: there are no promotions at present.
    const answer = grantedAtMarket(await miniMarketApi.getPromotions({ limit: 10 }), 1097, 1117);
    // An answer without promotions gives an empty list, for which the overlay stays shut.
    return answer.promotion?.docs ?? [];
  };
  // Undefined, null and an empty list all keep the overlay closed, so a slow or failed read never
  // shows an empty box.
  const { content: promotions } = useFreshContent(read, { told: true });

  // Shared by the close button and the back action, so both end in the same state.
  const close = () => setClosed(true);
  // Slides are keyed by their position in the list. The `!` there holds because a slide exists
  // only when the promotions do.
  return (
    <Overlay open={!closed && !!promotions?.length} onBack={close}>
      <View
        role="dialog"
        aria-label={translate('Promotions')}
        style={[styles.box, { height: height * 0.62, backgroundColor: surface }]}
      >
        <IconButton icon="close" label="Close" onPress={close} style={styles.close} />
        <Carousel
          label={translate('Promotions')}
          items={promotions ?? []}
          itemKey={(promotion) => promotions!.indexOf(promotion)}
          index={index}
          onSnap={setIndex}
          renderItem={({ asset }) => (
            <View style={[styles.picture, { height: height * 0.5 }]}>
              <WholePicture source={marketPicture(asset?.src) ?? ''} />
            </View>
          )}
        />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: { width: '90%', maxWidth: 440, paddingBottom: space.l, borderRadius: radius.xl },
  close: { alignSelf: 'flex-end' },
  picture: { justifyContent: 'center', paddingHorizontal: space.m },
});
