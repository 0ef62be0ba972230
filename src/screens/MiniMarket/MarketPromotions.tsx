import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { miniMarketApi } from '#/api/miniMarketApi';
import { IconButton } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { Carousel } from '#/components/lists/Carousel';
import { WholePicture } from '#/components/pictures/WholePicture';
import { radius, space, usePalette } from '#/components/theme';
import { useContent } from '#/hooks/useContent';
import { useText } from '#/hooks/useText';
import { marketPicture } from '#/utils/marketView';
import { hasCode } from '#/utils/values';

/** The market's promotions in a dialog, shown once each time the market's home opens. */
export function MarketPromotions() {
  const translate = useText();
  const { surface } = usePalette();
  const [closed, setClosed] = useState(false);
  const [index, setIndex] = useState(0);
  const promotions = useContent(async () => {
    const { message, promotion } = await miniMarketApi.getPromotions({ limit: 10 });
    return hasCode(message, 1097) ? promotion?.docs : undefined;
  });

  const close = () => setClosed(true);
  return (
    <Overlay open={!closed && !!promotions?.length} onBack={close}>
      <View
        role="dialog"
        aria-label={translate('Promotions')}
        style={[styles.box, { backgroundColor: surface }]}
      >
        <IconButton icon="close" label="Close" onPress={close} style={styles.close} />
        <Carousel
          label={translate('Promotions')}
          items={promotions ?? []}
          itemKey={(promotion) => promotions!.indexOf(promotion)}
          index={index}
          onSnap={setIndex}
          renderItem={({ asset }) => (
            <View style={styles.picture}>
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
  picture: { paddingHorizontal: space.m },
});
