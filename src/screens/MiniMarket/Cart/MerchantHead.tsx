import { StyleSheet, View } from 'react-native';

import { besideBox, CheckBox } from '#/components/fields/CheckBox';
import { SectionTitle } from '#/components/SectionTitle';
import { space, touch } from '#/components/theme';
import type { Group } from '#/utils/cartView';

interface Props {
  group: Group;
  /** True while the user ticks products to remove them. */
  editing: boolean;
  onTick: (merchantEmail: string, on: boolean) => Promise<void>;
}

/** The merchant's name above their products in the cart. Its check box ticks all of them. */
export function MerchantHead({ group: { merchant, itemsJson }, editing, onTick }: Props) {
  const all = itemsJson.every(({ selected }) => selected);
  const name = merchant?.merchantName ?? '';
  const title = <SectionTitle numberOfLines={1}>{name}</SectionTitle>;
  return editing ? (
    <View style={styles.title}>{title}</View>
  ) : (
    <CheckBox label={name} checked={all} onChange={() => void onTick(merchant.merchantEmail, !all)}>
      {title}
    </CheckBox>
  );
}

// The name stays where it is beside its check box.
const styles = StyleSheet.create({
  title: { minHeight: touch, justifyContent: 'center', marginLeft: touch - besideBox + space.s },
});
