import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { colors, radius, shadow, space } from '#/components/theme';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';

interface Props {
  wallet: string;
  points: string;
  onWallet?: () => void;
  onPoints?: () => void;
  /** The half to highlight. The other half is then dimmed and can't be pressed. */
  lit?: 'wallet' | 'points';
}

/** E-wallet and points, side by side. */
export const WalletPointsCard = ({ wallet, points, onWallet, onPoints, lit }: Props) => (
  <View style={styles.card}>
    <WalletPointsTile
      icon="wallet"
      tx="EWallet"
      value={wallet}
      dim={lit === 'points'}
      wide
      onPress={onWallet}
    />
    <View style={styles.line} />
    <WalletPointsTile
      icon="star"
      tx="ZUNO"
      value={points}
      dim={lit === 'wallet'}
      onPress={onPoints}
    />
  </View>
);

interface TileProps {
  icon: IconName;
  tx: TextKey;
  value: string;
  dim: boolean;
  /** An amount of money is longer than a number of points. */
  wide?: boolean;
  onPress?: () => void;
}

function WalletPointsTile({ icon, tx, value, dim, wide, onPress }: TileProps) {
  return (
    <Touchable onPress={onPress} disabled={dim} style={[styles.tile, wide && styles.wide]}>
      <IconDisc name={icon} size={32} iconSize={18} />
      <View style={styles.texts}>
        <Text tx={tx} preset="small" />
        <Text preset="figure" style={styles.value}>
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
    paddingHorizontal: space.s,
  },
  wide: { flex: 1.15 },
  line: { width: 1, marginVertical: space.l, backgroundColor: colors.line },
  // With large type, a name takes two lines. The figures still stay level.
  texts: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-between' },
  value: { fontSize: 18, lineHeight: 23 },
});
