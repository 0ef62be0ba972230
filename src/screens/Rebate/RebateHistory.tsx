import { StyleSheet, View } from 'react-native';

import { rebateApi } from '#/api/rebateApi';
import { Card } from '#/components/Card';
import { GoBackArrowGradientPenjana } from '#/components/frames/headers';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { EmptyListIllustration } from '#/images/Illustrations';
import { identityCard } from '#/store/selectors';
import { hasCode, recordsIn } from '#/utils/values';
import { byDay, type RedemptionSection } from './rebateView';

/** The free data that the user has redeemed, by day. */
export function RebateHistory() {
  const router = useRouter();
  const translate = useText();
  const ic_no = useAppSelector(identityCard);
  const days = usePagedList(async () => {
    const { code, data } = await rebateApi.getRedeemReportByIc({ ic_no });
    return { rows: hasCode(code, 16027) ? byDay(recordsIn(data?.data)) : [], more: false };
  }, ic_no);
  useListDialog(days, router.back);

  return (
    <ListScreen
      header={<GoBackArrowGradientPenjana tx="JaringanPrihatinRedemptionHistory" />}
      list={days}
      rowKey={({ title }) => title}
      row={(day) => <Day {...day} />}
      empty={
        <EmptyState
          picture={EmptyListIllustration}
          title={translate('NothingHere')}
          text={translate('NothingHereMessageRedemptionHistory')}
        />
      }
    />
  );
}

const Day = ({ title, entries }: RedemptionSection) => (
  <View style={styles.day}>
    <SectionTitle preset="label">{title}</SectionTitle>
    <Card>
      {entries.map(({ time, type, msisdn }, at) => (
        <View key={at} style={styles.entry}>
          <View style={styles.text}>
            <Text preset="strong" numberOfLines={2}>
              {type}
            </Text>
            <Text preset="small">{msisdn}</Text>
          </View>
          <Text preset="strong">{time}</Text>
        </View>
      ))}
    </Card>
  </View>
);

const styles = StyleSheet.create({
  day: { gap: space.s },
  entry: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  text: { flex: 1 },
});
