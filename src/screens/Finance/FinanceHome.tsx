import { StyleSheet } from 'react-native';

import { Card } from '#/components/Card';
import { Screen } from '#/components/frames/Screen';
import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { FinanceHeader } from './FinanceHeader';
import { bank } from './products';

/** The banks whose products the app shows. */
export function FinanceHome() {
  const router = useRouter();
  return (
    <Screen header={<FinanceHeader title="Finance" />}>
      <SectionTitle preset="title">Pilih Jenis Kewangan</SectionTitle>
      <Card
        onPress={() => router.open('BankProduct', { data: { title: bank } })}
        style={styles.bank}
      >
        <IconDisc name="bank" size={60} color={colors.onNavy} ground={colors.navy} />
        <Text preset="strong" numberOfLines={3} center>
          {bank}
        </Text>
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  bank: { width: '48%', alignItems: 'center' },
});
