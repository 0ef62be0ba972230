import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { FinanceSuccess } from '#/images/FinancePictures';
import { eligibility, features } from './products';

/** The personal loan: who can get it, and its advantages. */
export const LoanPitch = () => (
  <>
    <SectionTitle preset="title">Eligibility</SectionTitle>
    <Card>
      {eligibility.map((rule) => (
        <View key={rule} style={styles.rule}>
          <FinanceSuccess size={24} />
          <Text style={styles.text}>{rule}</Text>
        </View>
      ))}
    </Card>
    <View>
      <SectionTitle preset="title">Get Personal Loan / Financing</SectionTitle>
      <Text>that empowers you now!</Text>
    </View>
    <Card style={styles.features}>
      {features.map(([icon, text]) => (
        <View key={text} style={styles.feature}>
          <IconDisc name={icon} size={48} />
          <Text preset="small" color={colors.ink} center>
            {text}
          </Text>
        </View>
      ))}
    </Card>
  </>
);

const styles = StyleSheet.create({
  rule: { flexDirection: 'row', gap: space.m },
  text: { flex: 1 },
  features: { flexDirection: 'row', flexWrap: 'wrap', gap: 0, paddingHorizontal: space.s },
  feature: {
    width: '33.33%',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.xs,
    paddingVertical: space.m,
  },
});
