import { StyleSheet } from 'react-native';

import { Touchable } from '#/components/Button';
import { Screen } from '#/components/frames/Screen';
import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { FinanceHeader } from './FinanceHeader';
import { bank } from './products';

/** The banks whose products the app shows. */
export function FinanceHome() {
  const router = useRouter();
  return (
    <Screen header={<FinanceHeader title="Finance" />}>
      <SectionTitle preset="title">Pilih Jenis Kewangan</SectionTitle>
      <Touchable
        onPress={() => router.open('BankProduct', { data: { title: bank } })}
        style={styles.bank}
      >
        <IconDisc name="bank" size={60} color={colors.onNavy} ground={colors.navy} />
        <Text preset="strong" numberOfLines={3} center>
          {bank}
        </Text>
      </Touchable>
    </Screen>
  );
}

const styles = StyleSheet.create({
  bank: {
    width: '48%',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
    ...shadow,
  },
});
