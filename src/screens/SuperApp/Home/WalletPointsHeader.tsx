import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Icon } from '#/components/Icon';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/store';
import { useText } from '#/hooks/useText';
import type { IconName } from '#/images/icons';
import type { TextKey } from '#/i18n/types';
import { mainLine } from '#/store/selectors';
import type { Params } from '#/utils/navigationService';
import { money } from '#/utils/values';
import { isMember } from './tileTarget';
import { useVisitor } from './useVisitor';

/** Stands in for a balance that the person has, but that has not been answered yet. */
const unknown = '–';

interface Props {
  /** The member's points; undefined as long as they are not known. */
  points?: number;
}

/** The person's money and points, side by side. */
export function WalletPointsHeader({ points }: Props) {
  const router = useRouter();
  const visitor = useVisitor();
  const line = useAppSelector(mainLine)?.data;
  const { wallet, bonusPoint = 0 } = line?.SubscriberInfo ?? {};
  const nothingYet = visitor.signedIn && visitor.isTarvoUser !== false && !line;

  const openWallet = () => {
    if (isMember(visitor)) router.open('TopUpWallet', { Data: String(line?.msisdn) });
    else openGuestPage({ nonTARVOEwallet: true }, { EWallet: 'from' });
  };
  const openPoints = () => {
    if (isMember(visitor)) router.open('ZunoHome');
    else openGuestPage({ nonTARVOUser: true }, { Zuno: 'from' });
  };
  const openGuestPage = (withoutLine: Params, guest: Params) =>
    router.open('ZunoGuestUser', visitor.signedIn ? withoutLine : guest);

  return (
    <View style={styles.card}>
      <WalletPointsTile
        icon="wallet"
        tx="EWallet"
        value={`RM ${nothingYet ? unknown : money(Math.max(Number(wallet) || 0, 0))}`}
        onPress={openWallet}
      />
      <View style={styles.line} />
      <WalletPointsTile
        icon="star"
        tx="ZUNO"
        value={String(points ?? (nothingYet ? unknown : bonusPoint))}
        onPress={openPoints}
      />
    </View>
  );
}

interface TileProps {
  icon: IconName;
  tx: TextKey;
  value: string;
  onPress: () => void;
}

function WalletPointsTile({ icon, tx, value, onPress }: TileProps) {
  const translate = useText();
  return (
    <Touchable label={`${translate(tx)}: ${value}`} onPress={onPress} style={styles.tile}>
      <View style={styles.icon}>
        <Icon name={icon} size={20} color={colors.accent} />
      </View>
      <View style={styles.texts}>
        <Text tx={tx} preset="small" numberOfLines={1} />
        <Text preset="heading" numberOfLines={1}>
          {value}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginHorizontal: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
    ...shadow,
  },
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.l,
    paddingHorizontal: space.m,
  },
  line: { width: 1, marginVertical: space.l, backgroundColor: colors.line },
  icon: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accentSoft,
  },
  texts: { flex: 1 },
});
