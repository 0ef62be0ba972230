import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { eligibility, features } from './products';

/** Who can get the personal loan, and what speaks for it. */
export const LoanPitch = () => (
  <>
    <Text preset="title" role="heading">
      Eligibility
    </Text>
    <Card>
      {eligibility.map((rule) => (
        <View key={rule} style={styles.rule}>
          <IconDisc name="check" size={24} color={colors.success} ground={colors.successSoft} />
          <Text style={styles.text}>{rule}</Text>
        </View>
      ))}
    </Card>
    <View>
      <Text preset="title" role="heading">
        Get Personal Loan / Financing
      </Text>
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
