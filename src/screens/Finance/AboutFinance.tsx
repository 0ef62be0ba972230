import { StyleSheet, View } from 'react-native';

import { Card, Row } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { AppConfig } from '#/config/appConfig';
import { followLink } from '#/hooks/openOutside';
import { bank } from './products';

const { email, phone } = AppConfig.finance;

/** Who the bank is, and how to reach it. */
export const AboutFinance = () => (
  <Screen header={<Header band="none" title="About Us" />}>
    <View style={styles.bank}>
      <IconDisc name="bank" size={96} color={colors.onNavy} ground={colors.navy} />
      <SectionTitle preset="title">{bank}</SectionTitle>
    </View>
    <Text>
      Alliance Bank Malaysia Berhad is a dynamic, integrated financial services group offering
      banking and financial solutions through its consumer banking, SME banking, corporate and
      commercial banking, Islamic banking, investment banking and stockbroking businesses.
    </Text>
    <Card>
      <Row
        icon="mail"
        title="Email"
        subtitle={email}
        onPress={() => void followLink(`mailto:${email}?subject=&body=`)}
      />
      <Row
        icon="phone"
        title="Customer Service Number"
        subtitle={phone}
        onPress={() => void followLink(`tel:${phone.replace(/\D/g, '')}`)}
      />
    </Card>
  </Screen>
);

const styles = StyleSheet.create({
  bank: { alignItems: 'center', gap: space.m, paddingVertical: space.l },
});
