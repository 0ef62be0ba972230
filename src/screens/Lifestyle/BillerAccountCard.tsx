import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { BillerAccount } from '#/api/lifestyleApi';
import { IconButton, Touchable } from '#/components/Button';
import { CheckBadge } from '#/components/pictures/CheckBadge';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { OperatorPicture } from './OperatorPicture';

interface Props {
  account: BillerAccount;
  onEdit: () => void;
  onRemove: () => void;
}

/** A saved account of a biller. The default account is marked. */
export const BillerAccountCard = ({ account, onEdit, onRemove }: Props) => (
  <Frame marked={!!account.isDefault}>
    <AccountTexts account={account} />
    <View>
      <IconButton icon="edit" label="Edit" about={account.number} onPress={onEdit} />
      <IconButton icon="trash" label="Delete" about={account.number} onPress={onRemove} />
    </View>
  </Frame>
);

interface SelectableProps {
  account: BillerAccount;
  selectedId?: BillerAccount['ID'];
  onPress: () => void;
}

/** A saved account to choose. The chosen account is marked. */
export const SelectableBillerAccountCard = ({ account, selectedId, onPress }: SelectableProps) => (
  <Touchable role="radio" aria-checked={account.ID === selectedId} onPress={onPress}>
    <Frame marked={account.ID === selectedId}>
      <AccountTexts account={account} />
    </Frame>
  </Touchable>
);

function Frame({ marked, children }: { marked: boolean; children: ReactNode }) {
  const { accent, accentSoft } = usePalette();
  return (
    <View
      style={[
        styles.card,
        { backgroundColor: accentSoft, borderColor: marked ? accent : accentSoft },
      ]}
    >
      {children}
      {marked && <CheckBadge />}
    </View>
  );
}

function AccountTexts({ account }: { account: BillerAccount }) {
  const { accent } = usePalette();
  const { Operator, number, name = '', billingName = '', category, isDefault } = account;
  return (
    <>
      <View style={styles.side}>
        <OperatorPicture operator={Operator} />
        {isDefault && (
          <View style={styles.default}>
            <Icon name="check" size={14} color={accent} pen={2.5} />
            <Text preset="tiny" color={accent}>
              Default
            </Text>
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Text preset="heading" numberOfLines={1} adjustsFontSizeToFit>
          {number}
        </Text>
        <Text preset="small">{`Name : ${name}`}</Text>
        <Text preset="small">{`Nick Name : ${billingName}`}</Text>
        <Text preset="small" numberOfLines={1}>
          {`Operator : ${Operator?.name ?? ''}`}
        </Text>
        <Text preset="small">{`Service : ${category}`}</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderWidth: 2,
    borderRadius: radius.m,
  },
  side: { alignItems: 'center', gap: space.xs },
  default: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  texts: { flex: 1, gap: 2 },
});
