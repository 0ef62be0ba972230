import { StyleSheet, View } from 'react-native';

import { IconButton, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { colors, fonts, radius, space, touch } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import type { LineView } from '#/utils/lineView';
import type { Params } from '#/utils/navigationService';
import { type BalancePart, walletText } from './balance';

interface PartsProps {
  part?: BalancePart;
  onChange: (part: BalancePart) => void;
}

/** Two buttons that choose which part of a prepaid balance the rings show. */
export function BalanceParts({ part, onChange }: PartsProps) {
  const translate = useText();
  return (
    <View role="radiogroup" aria-label={translate('PrepaidBalance')} style={styles.parts}>
      {(['MA', 'DA'] as const).map((name) => (
        <Touchable
          key={name}
          role="radio"
          aria-checked={part === name}
          onPress={() => onChange(name)}
          style={[styles.part, part === name && styles.chosenPart]}
        >
          <Text preset="label" color={part === name ? colors.ink : colors.onNavy}>
            {name}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

export const BackArrow = (props: { onPress: () => void }) => {
  return <IconButton icon="chevronLeft" color={colors.onNavy} label="Back" {...props} />;
};

interface WalletProps {
  line: LineView;
  onPress: () => void;
}

export const WalletAmount = ({ line, onPress }: WalletProps) => {
  const translate = useText();
  const amount = walletText(line);
  return (
    <Touchable label={`${translate('EWallet')} ${amount}`} onPress={onPress} style={styles.wallet}>
      <Text style={styles.amount}>{amount}</Text>
    </Touchable>
  );
};

interface WalletIconProps {
  onPress: () => void;
  /** For a screen reader, beside an amount that does the same. */
  'aria-hidden'?: boolean;
}

export const WalletIcon = (props: WalletIconProps) => (
  <IconButton
    icon="wallet"
    color={colors.onNavy}
    label="EWallet"
    tabIndex={props['aria-hidden'] ? -1 : 0}
    {...props}
  />
);

export type Shortcut = [
  icon: IconName,
  tx: TextKey,
  route: RouteName | (() => void),
  params?: Params,
];

/** Buttons that open other features. */
export function Shortcuts({ items }: { items: Shortcut[] }) {
  const router = useRouter();
  const translate = useText();
  return (
    <Card style={styles.shortcuts}>
      {items.map(([icon, tx, route, params]) => (
        <Touchable
          key={tx}
          label={translate(tx)}
          onPress={() => (typeof route === 'string' ? router.open(route, params) : route())}
          style={styles.shortcut}
        >
          <IconDisc name={icon} size={touch} style={styles.icon} />
          <Text preset="tiny" color={colors.ink} center numberOfLines={3}>
            {translate(tx).replace('/', '/\u200B') /* a name may break after its slash */}
          </Text>
        </Touchable>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  // The icon has room of its own around it. On a small phone, the user's name needs that.
  wallet: { justifyContent: 'center', marginRight: -space.s },
  amount: { ...fonts.bold, color: colors.onNavy },
  parts: { gap: space.m },
  part: {
    width: touch,
    height: touch,
    borderRadius: touch / 2,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.35)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosenPart: { backgroundColor: colors.surface },
  // On a small phone, "Management" only just fits.
  shortcuts: { flexDirection: 'row', padding: space.m, paddingHorizontal: space.xs, gap: 2 },
  shortcut: { flex: 1, alignItems: 'center', gap: 6 },
  icon: { borderRadius: radius.m },
});
