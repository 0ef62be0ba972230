import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, lineGround, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { type Allowance, lineView } from '#/utils/lineView';
import { rm } from '#/utils/values';

interface Props {
  line: SubscriberLine;
  onPress: () => void;
}

/** A line with its balance or its bill, the date of that, and what is left of the plan. */
export function HomeLineCard({ line, onPress }: Props) {
  const view = lineView(line);
  const isActive = !view.status || view.status === 'Active';
  const badge = [!isActive && view.status, view.plan].filter(Boolean).join(' · ');
  return (
    <Touchable onPress={onPress}>
      <LinearGradient
        colors={lineGround(line.SubscriberInfo?.status)}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.card}
      >
        <View style={styles.row}>
          <Text preset="heading" color={colors.onNavy}>
            {view.number}
          </Text>
          {!!badge && (
            <Text preset="label" color={colors.onNavy} numberOfLines={1} style={styles.plan}>
              {badge}
            </Text>
          )}
        </View>

        <View style={styles.money}>
          <Text tx={view.balanceName} preset="small" color={colors.onCardSoft} />
          {view.isPrepaid ? (
            <View style={styles.balances}>
              <Balance icon="gift" name="DA" value={view.DA} />
              <Balance icon="wallet" name="MA" value={view.MA} />
            </View>
          ) : (
            <Text preset="figure" color={colors.onNavy}>
              {rm(view.amountDue)}
            </Text>
          )}
          {!view.isPartner && !!view.date && (
            <Text
              tx={view.isPrepaid ? 'ValidUntil' : 'RenewalOn'}
              values={{ date: view.date }}
              preset="small"
              color={colors.onCardSoft}
            />
          )}
        </View>

        <View style={styles.quotas}>
          <Quota tx="DataBalance" quota={view.data} unit="GB" />
          <Quota tx="Talktime" quota={view.talk} unit="MINS" framed />
          <Quota tx="SMS" quota={view.sms} unit="SMS" />
        </View>
      </LinearGradient>
    </Touchable>
  );
}

const Balance = ({ icon, name, value }: { icon: IconName; name: string; value: unknown }) => (
  <View style={styles.balance}>
    <View role="img" aria-label={name}>
      <Icon name={icon} size={18} color={colors.onCardSoft} />
    </View>
    <Text preset="figure" color={colors.onNavy} style={styles.amount}>
      {rm(value)}
    </Text>
  </View>
);

/** Three quotas share one row, so their texts can only grow as far as there is room. */
const narrow = { numberOfLines: 1, adjustsFontSizeToFit: true, maxFontSizeMultiplier: 1.5 };

interface QuotaProps {
  tx: TextKey;
  quota: Allowance;
  unit: string;
  framed?: boolean;
}

function Quota({ tx, quota, unit, framed }: QuotaProps) {
  const translate = useText();
  return (
    <View style={[styles.quota, framed && styles.framed]}>
      <Text tx={tx} preset="tiny" color={colors.onCardSoft} {...narrow} />
      <Text preset="strong" color={colors.onNavy} {...narrow}>
        {quota.unlimited ? translate('Unlimited') : quota.value}
      </Text>
      <Text preset="tiny" color={colors.onCardSoft} {...narrow}>
        {/* A value such as "512 MB" already has a unit. */}
        {quota.unlimited || !/[a-z]/i.test(quota.value) ? unit : ' '}
      </Text>
    </View>
  );
}

const edge = 'rgba(255, 255, 255, 0.16)';

const styles = StyleSheet.create({
  card: { minHeight: 216, padding: space.l, borderRadius: radius.l, gap: space.s },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
  },
  plan: {
    flexShrink: 1,
    paddingHorizontal: space.m,
    paddingVertical: 3,
    borderRadius: radius.pill,
    backgroundColor: edge,
  },
  money: { flex: 1, gap: 2, justifyContent: 'center' },
  // With large type, the second amount stands below the first.
  balances: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: space.l,
    minHeight: 28,
    alignItems: 'center',
  },
  balance: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  amount: { flexShrink: 1, fontSize: 24, lineHeight: 30 },
  quotas: {
    flexDirection: 'row',
    paddingTop: space.m,
    borderTopWidth: 1,
    borderTopColor: edge,
  },
  quota: { flex: 1, alignItems: 'center', gap: 1 },
  framed: { borderLeftWidth: 1, borderRightWidth: 1, borderColor: edge },
});
