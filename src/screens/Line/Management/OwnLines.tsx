/*
 * Lists the lines in the store's `lineNumberProfile` and opens the account of the one that is
 * tapped. `cardLines` splits the profiles in two, and the page shows one part at a time: the lines
 * it returns, or the remaining ones as the family plan. Refreshing goes through `pullProfiles`,
 * and the new rows come back by way of the store. If there are no rows, `isKnown` chooses between
 * the message of an empty list and `NoLine`.
 */
import { StyleSheet, View } from 'react-native';

import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import { EmptyState } from '#/components/lists/EmptyState';
import { NoLine } from '#/components/lists/NoLine';
import { PagedList } from '#/components/lists/PagedList';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { keptList } from '#/hooks/keptList';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { EmptyListIllustrationDark } from '#/images/Illustrations';
import { cardLines, pullProfiles, selectLine } from '#/store/lines';
import { areLinesKnown, selectedLine } from '#/store/selectors';
import { lineView } from '#/utils/lineView';
import { rm } from '#/utils/values';
import { NumberRow } from './NumberRow';

/** The details of a line of a family plan. */
const familyFacts = ({ profile, SubscriberInfo: info = {} }: SubscriberLine) =>
  [
    profile?.principalLine ? 'Principal Line' : 'Supplementary Line',
    info.plan_name,
    info.account_number && `Account No. ${info.account_number}`,
  ]
    .filter(Boolean)
    .join('\n');

interface RowProps {
  /**
   * `inFamily` is decided once for the whole list and not from this line, so all rows have the
   * same kind of subtitle.
   */
  line: SubscriberLine;
  inFamily: boolean;
  onPress: () => void;
}

/** A line with its balance or due amount, and with its status if it isn't active. */
function LineRow({ line, inFamily, onPress }: RowProps) {
  const view = lineView(line);
  const { number, plan, status, balance, balanceName } = view;
  // A line without a status doesn't count as stopped. Any status other than exactly 'Active'
  // colours the row and, outside a family plan, is added after the name of the plan.
  const stopped = !!status && status !== 'Active';
  return (
    <NumberRow
      title={number}
      subtitle={
        inFamily ? familyFacts(line) : [plan, stopped && status].filter(Boolean).join(' · ')
      }
      color={stopped ? colors.danger : undefined}
      right={
        <View style={styles.balance}>
          <Text tx={balanceName} preset="tiny" />
          <Text preset="heading">{rm(balance)}</Text>
        </View>
      }
      onPress={onPress}
    />
  );
}

/** The user's lines. While a line of a family plan is selected, or if there are no others, the lines of that plan. */
export function OwnLines() {
  const translate = useText();
  const router = useRouter();
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const isKnown = useAppSelector(areLinesKnown);
  const selected = useAppSelector(selectedLine);

  const own = cardLines(profiles);
  const inFamily = !own.length || !!selected?.isFamily;
  // `includes` compares objects by identity, so this works only while `cardLines` returns the very
  // entries of `profiles` and not copies. With profiles A, B and C and `own` holding A, the
  // family's lines are B and C.
  const shown = inFamily ? profiles.filter((entry) => !own.includes(entry)) : own;
  // Leaves out entries without a status or without data. The `data!` in `rowKey` and `renderRow`
  // relies on this filter.
  const rows = shown.filter(({ status, data }) => status && data);

  const open = (entry: LineProfileEntry) => {
    // Selecting comes before opening, so that the line is already chosen when the account screen
    // starts.
    selectLine(entry);
    router.open('lineAccount', { msisdn: entry.data });
  };

  return (
    <PagedList
      padded
      list={keptList(rows, pullProfiles)}
      rowKey={({ data }) => data!.msisdn}
      renderRow={(entry) => (
        <LineRow line={entry.data!} inFamily={inFamily} onPress={() => open(entry)} />
      )}
      empty={
        isKnown ? (
          <EmptyState
            picture={EmptyListIllustrationDark}
            title={translate('Youdonthaveoneyet')}
            text={translate('lineeMessage')}
          />
        ) : (
          <NoLine />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ balance: { alignItems: 'flex-end' } });
