import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Avatar } from '#/components/pictures/Avatar';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space, touch } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import type { IconName } from '#/images/icons';
import { currentUser, fullName } from '#/store/selectors';

/** The states of an order. Each has the same position as its tab in the purchase history. */
const states: [title: string, icon: IconName][] = [
  ['Placed', 'parcel'],
  ['Shipped', 'truck'],
  ['Completed', 'check'],
];

/** The member's picture and name, with buttons to their orders. */
export function MarketProfileHeader({ back = false }: { back?: boolean }) {
  const router = useRouter();
  const person = useAppSelector(currentUser);
  return (
    <Header
      band="arc"
      ground={['#471E68', '#7414C1']}
      back={back && undefined}
      hang={space.xxl}
      center={
        <View style={styles.picture}>
          <Avatar source={person?.profileImage} size={72} />
        </View>
      }
      right={back && <View style={styles.balance} />}
      below={
        <View style={styles.member}>
          <Text preset="heading" color={colors.onNavy} numberOfLines={1} center role="heading">
            {fullName(person)}
          </Text>
          <View style={styles.states}>
            {states.map(([title, icon], at) => (
              <Touchable
                key={title}
                onPress={() => router.open('PurchaseHistory', { listIndex: String(at) })}
                style={styles.state}
              >
                <IconDisc name={icon} />
                <Text preset="label" color={colors.ink} numberOfLines={1} adjustsFontSizeToFit>
                  {title}
                </Text>
              </Touchable>
            ))}
          </View>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center' },
  // As wide as the arrow.
  balance: { width: touch },
  member: { gap: space.l, paddingHorizontal: space.s },
  states: { flexDirection: 'row', gap: space.m },
  state: {
    flex: 1,
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.m,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
    ...shadow,
  },
});
