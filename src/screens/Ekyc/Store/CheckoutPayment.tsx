import { StyleSheet } from 'react-native';

import { Touchable } from '#/components/Button';
import { EmptyState } from '#/components/lists/EmptyState';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { StoreScreen } from './StoreScreen';

/** An empty page in place of the list of orders, which the store does not have yet. */
export function CheckoutPayment() {
  const router = useRouter();
  const translate = useText();
  return (
    <StoreScreen
      upper="Order"
      lower="Summary"
      middle={
        <Touchable
          label="Search"
          onPress={() => router.open('CheckoutPayment')}
          style={styles.search}
        >
          <Icon name="search" size={20} color={colors.inkSoft} />
          <Text color={colors.inkSoft}>Search</Text>
        </Touchable>
      }
    >
      <EmptyState icon="store" title={translate('NOItemsFound')} />
    </StoreScreen>
  );
}

const styles = StyleSheet.create({
  search: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
    backgroundColor: colors.field,
  },
});
