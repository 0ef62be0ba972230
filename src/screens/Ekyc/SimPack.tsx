import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { Facts } from '#/components/lists/Facts';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { isStudentPack } from '#/store/activation';
import { ActivationScreen } from './ActivationScreen';
import { useActivation } from './useActivation';

/** Shows the pack of a single line: its number, plan and serial number. */
export function SimPack() {
  const router = useRouter();
  const translate = useText();
  const { sim } = useActivation();
  const next = () =>
    router.open('SelectCountry', isStudentPack(sim) ? { fromLectra: true } : undefined);
  return (
    <ActivationScreen tx="SIMPackDetail" onNext={next}>
      <Card>
        <Text tx="SIMMobileNo" preset="label" />
        <Text preset="figure">{sim?.msisdn ?? '–'}</Text>
        <Facts
          rows={[
            [translate('SubscribePlan'), sim?.prodCode],
            [translate('SerialNo'), sim?.idorder],
          ]}
        />
      </Card>
    </ActivationScreen>
  );
}

/** "6017-111 0021" */
const grouped = (number: string | number = '') =>
  String(number).replace(/(\d{4})(\d{3})(?=\d)/, '$1-$2 ');

/** Shows the pack of a family, with a SIM card for each line. */
export function FamilySimPack() {
  const router = useRouter();
  const { sim } = useActivation();
  return (
    <ActivationScreen tx="SIMPackDetail" onNext={() => router.open('SelectCountry')}>
      <View>
        <Text tx="SubscriptionPlan" preset="label" />
        <Text preset="title">Family Plan - {sim?.prodCode}</Text>
      </View>
      <Text tx="MobileNumber" preset="label" />
      <Card>
        {sim?.msisdnList?.map(({ msisdn, lineorder, iccid }, at) => (
          <View key={msisdn || at} style={[styles.line, at > 0 && styles.next]}>
            <View>
              <Text preset="heading">{grouped(msisdn)}</Text>
              <Text preset="small" style={styles.kind}>
                {String(lineorder) === '1' ? 'Principal Line' : 'Supplementary Line'}
              </Text>
            </View>
            <Text preset="small" selectable style={styles.serial}>
              {iccid}
            </Text>
          </View>
        ))}
      </Card>
    </ActivationScreen>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  next: { paddingTop: space.m, borderTopWidth: 1, borderTopColor: colors.line },
  kind: { fontStyle: 'italic' },
  serial: { flex: 1, textAlign: 'right' },
});
