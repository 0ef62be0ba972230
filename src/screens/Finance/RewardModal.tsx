import { StyleSheet, View } from 'react-native';

import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { RewardsPicture } from '#/images/FinancePictures';
import { FinanceBox, type FinanceBoxProps } from './FinanceBox';
import { creditCards } from './products';

/** What the bank's credit cards give back. */
export const RewardModal = (props: FinanceBoxProps) => (
  <FinanceBox {...props} title="Rewards" share={[0.84, 0.82]}>
    <View style={styles.center}>
      <RewardsPicture width={272} height={170} />
    </View>
    {creditCards.map(({ name, description }) => (
      <View key={name}>
        <SectionTitle>{name}</SectionTitle>
        <Text>{description}</Text>
      </View>
    ))}
  </FinanceBox>
);

const styles = StyleSheet.create({ center: { alignItems: 'center' } });
