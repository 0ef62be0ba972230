import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Header } from '#/components/frames/Header';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { dateParser } from '#/utils/dates';

interface Props {
  name: string;
  plan?: string;
  number?: string;
  /** The number of the account. Only family plans have one. */
  account?: string;
  /** The date from which the plan is in effect. */
  since?: string;
  /** Shown beside the number. */
  action?: ReactNode;
  /** Shown in the row of the back arrow. */
  right?: ReactNode;
}

/** The head of a line's account: whose line it is, its plan, its number. */
export function AccountHead({ name, plan, number, account, since, action, right }: Props) {
  const translate = useText();
  return (
    <Header
      band="arc"
      right={right}
      below={
        <View style={styles.head}>
          <Text preset="heading" color={colors.onNavy} numberOfLines={2} role="heading">
            {name}
          </Text>
          {plan !== undefined && <Text color={colors.onNavySoft}>{plan}</Text>}
          {number && (
            <View style={styles.row}>
              <Text preset="title" color={colors.onNavy} style={styles.number}>
                {number}
              </Text>
              {action}
            </View>
          )}
          {account && (
            <Text preset="small" color={colors.onNavySoft}>
              Account No. {account}
            </Text>
          )}
          {since && (
            <Text preset="small" color={colors.onNavySoft}>
              {translate('EffectiveDate')} {dateParser(since)}
            </Text>
          )}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  head: { gap: 2, paddingHorizontal: space.s, paddingBottom: space.xxl },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
  },
  number: { flexShrink: 1 },
});
