import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ReloadOrder } from '#/api/lifestyleApi';
import { Touchable } from '#/components/Button';
import { Facts } from '#/components/lists/Facts';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { CATEGORY } from '#/config/lifestyle';
import { useLargeType } from '#/hooks/useLargeType';
import { dateParser } from '#/utils/dates';
import { rm } from '#/utils/values';
import { numberOf } from './billerNumber';
import { OperatorPicture } from './OperatorPicture';

const colorOf: Partial<Record<string, string>> = {
  'Payment Failed': '#B92F2F',
  Processing: '#B34000',
  Completed: '#18733E',
  Refunded: '#00706A',
};

/** The biller, the amount and the status of an order. */
export function ActivityItemHeader({ order }: { order: ReloadOrder }) {
  const { ink } = usePalette();
  const isLarge = useLargeType();
  const { operator, createdAt, amount, status = '' } = order;
  return (
    <View style={styles.row}>
      <View style={styles.side}>
        <OperatorPicture operator={operator} />
        <Text preset="tiny">{dateParser(createdAt, 'D MMM, HH:mm')}</Text>
      </View>
      <View style={styles.grow}>
        <Text preset="small">Payment Amount</Text>
        <Text preset="heading">{rm(amount)}</Text>
      </View>
      <Text
        preset="label"
        color={colorOf[status] ?? ink}
        numberOfLines={2}
        style={isLarge ? styles.whole : styles.status}
      >
        {status}
      </Text>
    </View>
  );
}

/** The service returns the PIN of an order in one of two places. */
const pinOf = ({ successResponse }: ReloadOrder) =>
  successResponse?.data?.pin_data ?? successResponse?.pin_data;

/** Whether the order is a PIN that has been paid, but has not come yet. */
export const awaitsPin = (order: ReloadOrder) =>
  order.category === CATEGORY.MOBILEPIN &&
  order.status === 'Processing' &&
  !!order.reference &&
  !pinOf(order)?.pin;

/** The details of an order, which a tap shows or hides. */
export function ActivityDetails({ order }: { order: ReloadOrder }) {
  const { accent, onNavy } = usePalette();
  const [open, setOpen] = useState(false);
  const { category, type, details, reference, status } = order;
  const [label, number] = numberOf(order);
  const isPin = category === CATEGORY.MOBILEPIN;
  const pin = pinOf(order);
  const toggle = open ? 'Show Less' : 'Show More';
  return (
    <View style={styles.details}>
      {awaitsPin(order) && <Text preset="small" tx="PinOnItsWay" />}
      {open && (
        <Facts
          rows={[
            [`${label} No`, number],
            ['Type', type],
            ['Product', category],
            ['PIN', isPin ? (pin?.pin ?? '–') : '-'],
            ['Payment details', details ?? '-'],
            ['Transaction No', reference ?? '-'],
            ['Payment Status', status],
            ['Instruction', isPin ? (pin?.pin_use_instructions ?? '–') : '-'],
          ]}
        />
      )}
      <Touchable aria-expanded={open} onPress={() => setOpen(!open)} style={styles.toggle}>
        <Text preset="label" color={accent}>
          {toggle}
        </Text>
        <View style={[styles.chevron, { backgroundColor: accent }, open && styles.up]}>
          <Icon name="chevronDown" size={16} color={onNavy} pen={2.5} />
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  // With large letters the amount has a row of its own.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  side: { alignItems: 'center', gap: space.xs },
  grow: { flexGrow: 1 },
  status: { maxWidth: 84, textAlign: 'right' },
  whole: { width: '100%' },
  details: { gap: space.s },
  toggle: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: space.s },
  chevron: { padding: 3, borderRadius: radius.pill },
  up: { transform: [{ rotate: '180deg' }] },
});
