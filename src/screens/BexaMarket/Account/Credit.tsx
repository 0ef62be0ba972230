import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { bexaMarketApi, type CreditMovement, type CreditSummary } from '#/api/bexaMarketApi';
import { Row } from '#/components/Card';
import { DarkGround } from '#/components/frames/DarkGround';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space, usePalette } from '#/components/theme';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { grantedAtMarket } from '#/utils/answers';
import { dateParser } from '#/utils/dates';
import { pageOf } from '#/utils/marketView';
import { rm } from '#/utils/values';
import { forDealers } from './forDealers';

/** The market may have formatted an amount already: "1,860.00". */
const written = (amount?: number) =>
  Number.isNaN(Number(amount ?? 0)) ? String(amount) : rm(amount);

const writeTime = (time?: string) => dateParser(time, 'YYYY-MM-DD h:mm:ss');

/** The dealer's credit at the market, and its transactions. */
export const Credit = forDealers(function Statement() {
  const translate = useText();
  const [summary, setSummary] = useState<CreditSummary>();
  const [load] = useTask(
    async () => setSummary(grantedAtMarket(await bexaMarketApi.getCreditInfo({}), 7203).result),
    { reads: true, onFailure: 'retry' },
  );
  useOnOpen(() => void load());
  const movements = usePagedList(async (page) =>
    pageOf(
      grantedAtMarket(await bexaMarketApi.getCreditTransactions({ limit: 10, page }), 7400),
      page,
    ),
  );

  useListDialog(movements);

  return (
    <Screen
      tone="bexa"
      header={<GoBackArrowBEXA title="BEXA Credit" />}
      scroll={false}
      padded={false}
    >
      <PagedList
        padded
        list={movements}
        onRefresh={load}
        header={<Summary summary={summary} />}
        rowKey={({ _id }, at) => `${_id} ${at}`}
        renderRow={(movement) => <Movement movement={movement} />}
        empty={
          <EmptyState
            icon="activity"
            title={translate('NothingHere')}
            text={translate('NothingHereMessage')}
          />
        }
        ended="ReachedEnd"
      />
    </Screen>
  );
});

function Summary({
  summary: { creditAvailable, expiringCredit, expiryTime } = {},
}: {
  summary?: CreditSummary;
}) {
  return (
    <View style={styles.head}>
      <View style={styles.card}>
        <DarkGround colors={['#2356D5', '#122B66']} style={StyleSheet.absoluteFill} />
        <Text color={colors.onNavySoft}>Available Credit</Text>
        <Text preset="figure" color={colors.onNavy}>
          {written(creditAvailable)}
        </Text>
        {!!expiringCredit && Number(expiringCredit) !== 0 && (
          <Text preset="small" color={colors.onNavy}>
            {`${written(expiringCredit)} will expire by ${writeTime(expiryTime)}`}
          </Text>
        )}
      </View>
      <SectionTitle>Transaction History</SectionTitle>
    </View>
  );
}

const signs = { 1: 'plus', 2: 'minus' } as const;

function Movement({ movement }: { movement: CreditMovement }) {
  const { success } = usePalette();
  const { transactionType, creditIn, creditOut, description, createdAt } = movement;
  const isIn = Number(transactionType) === 1;
  return (
    <Row
      color={isIn ? success : undefined}
      icon={signs[transactionType as keyof typeof signs] ?? 'info'}
      title={written(isIn ? creditIn : creditOut)}
      subtitle={[description, writeTime(createdAt)].filter(Boolean).join('\n')}
    />
  );
}

const styles = StyleSheet.create({
  head: { gap: space.l, paddingBottom: space.s },
  card: { gap: space.xs, padding: space.xl, borderRadius: radius.l, overflow: 'hidden' },
});
