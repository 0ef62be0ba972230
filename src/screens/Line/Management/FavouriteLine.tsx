/*
 * Lays out the balances of a favourite number, with its details, its counters and the buttons to
 * pay, buy or share. `favouriteBalance` and `familyCounters` work out what there is to show, and
 * this component turns it into rows. The buttons only open other screens and hand them the number
 * and, where needed, the data already read. A season pass changes the heading of the counters and
 * adds the button to share, while the data subscription appears just for a prepaid line whose
 * `subProfile` has been read.
 */
import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Facts } from '#/components/lists/Facts';
import { SectionTitle } from '#/components/SectionTitle';
import { colors, space } from '#/components/theme';
import { segment } from '#/config/topUpSegments';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import type { Params } from '#/utils/navigationService';
import { rm } from '#/utils/values';
import { Detail } from '../Detail';
import { Counters } from '../Counters';
import { familyCounters, favouriteBalance, isPrepaid } from './favouriteBalance';

interface Props {
  line: SubscriberLine;
  /** The same line with its data subscription. Undefined until it has been read. */
  subProfile?: SubscriberLine;
  /**
   * This callback and the next one aren't used here. The rest pattern gathers them in
   * `dataSubscription`, and `subscribe` passes them on as route parameters. A new prop that isn't
   * named in that pattern would travel along too.
   */
  onRefreshAccount: () => void;
  endDataSubImmediately: (ended: boolean) => void;
}

/** The balances of a favourite number, with the buttons to pay or buy for it. */
export function FavouriteLine({ line, subProfile, ...dataSubscription }: Props) {
  const translate = useText();
  const router = useRouter();
  const { msisdn } = line;
  const prepaid = isPrepaid(line);
  const inFamily = !!line.isFamily;
  // Both the minutes and the SMS must be filled in. With only one of them, the page treats the
  // line as one without a pass and offers neither the purchase nor the sharing.
  const hasPass = !!line.SeasonPass?.minutes && !!line.SeasonPass.SMS;
  const family = familyCounters(line, translate);
  const { amounts, details } = favouriteBalance(line);
  // The later spread wins, so fields of `subProfile` replace those of `line`, even where they are
  // undefined. That is how a subscription that the user has just ended disappears from `data`:
  // `FavouriteAccount` sets its `DataBalance` to undefined. Before `subProfile` has been read,
  // `data` is a plain copy of `line`.
  const prepaidData = { data: { ...line, ...subProfile }, subSubcriberProfile: subProfile };

  // `more` holds what only some segments need. For a bill of 45, `favouriteAmount` is 45. For a
  // prepaid top-up it is undefined, because that payment has no `due`.
  const pay = (subRoute: number, more?: Params) =>
    router.open('TopUp', { subRoute, msisdn, ...more });
  // A `DataBalance` means that a subscription exists. The label of the button tests the same
  // field, so the two conditions must change together.
  const subscribe = () =>
    router.open(subProfile?.DataBalance ? 'ManageDataSubscription' : 'DataSubscription', {
      msisdn,
      isFavourite: true,
      prepaidData,
      ...dataSubscription,
    });

  return (
    <>
      <SectionTitle tx="AccountBalance" />
      <Card>
        <Detail tx="NamePerIC" value={line.SubscriberInfo?.name} />
        {amounts.map(({ label, amount, payment }) => (
          <View key={label} style={styles.row}>
            <Detail tx={label} value={rm(amount)} large />
            {payment && (
              <Button
                small
                tx={payment.tx}
                onPress={() => pay(payment.subRoute, { favouriteAmount: payment.due })}
              />
            )}
          </View>
        ))}
        <View style={styles.line} />
        <Facts rows={details.map(([label, value]) => [translate(label), value])} />
      </Card>

      {hasPass ? (
        <View style={styles.row}>
          <SectionTitle tx={prepaid ? 'SeasonPassCounter' : 'KestrelCounter'} />
          <Button
            small
            preset="soft"
            tx="PurchaseSeasonPass"
            onPress={() => pay(segment.seasonPass, { isFavourite: true, prepaidData })}
          />
        </View>
      ) : (
        !!family.data && !!family.minutes && <SectionTitle>Family Counter</SectionTitle>
      )}
      <Counters {...line} otherwise={family} />

      <View style={styles.row}>
        {!inFamily && (
          <Button
            small
            preset="secondary"
            tx="AddOn"
            style={styles.half}
            onPress={() => router.open('addData', { accountType: prepaid, recipient: msisdn })}
          />
        )}
        {hasPass && (
          <Button
            small
            preset="secondary"
            tx="Share"
            style={styles.half}
            onPress={() => pay(segment.share)}
          />
        )}
      </View>
      {prepaid && subProfile && (
        <View style={styles.row}>
          <SectionTitle tx="DataSubscribe" />
          <Button
            small
            preset="soft"
            tx={subProfile.DataBalance ? 'Manage' : 'SubscribeNow'}
            onPress={subscribe}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
  },
  line: { height: 1, backgroundColor: colors.line },
  half: { flex: 1 },
});
