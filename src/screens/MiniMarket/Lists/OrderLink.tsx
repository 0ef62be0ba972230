import { StyleSheet } from 'react-native';

import { Button } from '#/components/Button';
import { space } from '#/components/theme';
import type { useOrderedList } from '#/hooks/useOrderedList';
import type { TextKey } from '#/i18n/types';

interface Props {
  order: ReturnType<typeof useOrderedList>['order'];
  tx?: TextKey;
}

/** The button above a list of products that opens the choice of their order. */
export const OrderLink = ({ order, tx = 'Sort' }: Props) => (
  <Button
    small
    preset="plain"
    icon="sort"
    tx={tx}
    onPress={() => void order.choose()}
    style={styles.link}
  />
);

// The caption ends where the cards do.
const styles = StyleSheet.create({ link: { alignSelf: 'flex-end', paddingRight: space.xs } });
