/*
 * Shows a fixed set of vouchers in three tabs, one list at a time. The object of vouchers is the
 * single source: its keys give the tab type, the options of the switch and the text keys for their
 * labels. The state holds the key of the list on show, and a tap on the switch replaces it.
 * Nothing is loaded or stored, so the chosen tab lasts only as long as the screen is mounted.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { GoBackArrowGradient } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { PictureRow } from './PictureRow';

/**
 * The name is also the row's key in the list, so it must be unique within its group. Dates may
 * repeat, as they do under Expired.
 */
const voucher = (name: string, date: string) => ({ name, date });

/** Sample vouchers. The page is a preview, so none of them can be used. */
const vouchers = {
  Active: [
    voucher('Buy 1 free 1 iced latte', '02/04/2019'),
    voucher('RM 5 off any rice bowl', '03/04/2019'),
    voucher('Extra data 500 MB', '05/04/2019'),
    voucher('Buy 1 free 1 burger', '08/04/2019'),
    voucher('Extra 50 SMS', '09/04/2019'),
    voucher('RM 3 off fresh juice', '11/04/2019'),
    voucher('Extra data 200 MB', '14/04/2019'),
    voucher('Buy 1 free 1 milk tea', '17/04/2019'),
    voucher('RM 10 off a family pizza', '22/04/2019'),
    voucher('Extra 100 SMS', '30/04/2019'),
  ],
  Used: [voucher('RM 4 off a bowl of noodles', '01/04/2019')],
  Expired: [
    voucher('Buy 1 free 1 doughnut', '01/04/2019'),
    voucher('Extra data 100 MB', '01/04/2019'),
    voucher('RM 2 off a cup of tea', '02/04/2019'),
  ],
};
/**
 * Derived from the object, so a renamed group is a type error wherever its old key is still
 * written out, as in the initial state below.
 */
type Tab = keyof typeof vouchers;
/**
 * Object.keys returns plain strings, hence the cast. The tabs appear in the order in which the
 * groups are written: Active, Used, Expired.
 */
const tabs = Object.keys(vouchers) as Tab[];

export function MyStuff() {
  const translate = useText();
  // The list takes its rows straight from this key, so a change of tab needs no other step.
  const [tab, setTab] = useState<Tab>('Active');
  return (
    <Screen
      scroll={false}
      padded={false}
      header={
        <GoBackArrowGradient
          below={
            <View style={styles.head}>
              <Text tx="MyStuff" preset="title" color={colors.onNavy} role="heading" />
              <SegmentSwitch
                tone="dark"
                label={translate('MyStuff')}
                options={tabs.map((value) => ({ value, label: translate(value) }))}
                value={tab}
                onChange={setTab}
              />
            </View>
          }
        />
      }
    >
      <FlatList
        tabIndex={0}
        data={vouchers[tab]}
        keyExtractor={({ name }) => name}
        renderItem={({ item: { name, date } }) => (
          <PictureRow
            title={name}
            subtitle={date}
            otherwise="gift"
            right={
              <Text preset="label" color={colors.accent}>
                Redeem
              </Text>
            }
          />
        )}
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { gap: space.m, padding: space.s },
  list: { gap: space.m, padding: space.l },
});
