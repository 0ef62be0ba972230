import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { HeaderGradient4 } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Icon } from '#/components/pictures/Icon';
import { Picture } from '#/components/pictures/Picture';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, ThemePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';

interface Promotion {
  image: string;
  title: string;
  date: string;
}

const sample: Promotion = { image: 'banner-1.webp', title: 'Sample promotion', date: '1 January' };

/** Shows how promotions will look. These are fixed samples until a service sends real ones. */
export function Promotions() {
  const [opened, setOpened] = useState<Promotion>();
  return (
    <Screen
      header={
        <HeaderGradient4
          left={<Icon name="chevronLeft" color={colors.onNavy} />}
          right={<Text tx="Promotions" preset="heading" role="heading" color={colors.onNavy} />}
        />
      }
    >
      {opened ? (
        <PromotionDetail {...opened} />
      ) : (
        [0, 1, 2].map((at) => (
          <Card key={at}>
            <Picture source={sample.image} style={styles.cover} />
            <Touchable onPress={() => setOpened(sample)}>
              <Text preset="strong">{sample.title}</Text>
              <Text preset="small">{sample.date}</Text>
            </Touchable>
          </Card>
        ))
      )}
    </Screen>
  );
}

function PromotionDetail({ image, title, date }: Promotion) {
  const translate = useText();
  const nothing = () => {};
  return (
    <>
      <Picture source={image} style={styles.picture} />
      <View>
        <SectionTitle>{title}</SectionTitle>
        <Text preset="small">{date}</Text>
      </View>
      <SectionTitle tx="Description" />
      <Text>What the promotion offers, from when to when, and to whom.</Text>
      <View>
        <Row title={translate('TermsandConditions')} onPress={nothing} />
        <Row title={translate('FAQ')} onPress={nothing} />
        <Touchable onPress={nothing}>
          <Text tx="ShopNow" preset="strong" color={ThemePalette.activeBlue} />
        </Touchable>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  cover: { height: 140, borderRadius: radius.m },
  picture: { height: 200, borderRadius: radius.l },
});
