/*
 * Loads a list of promo codes and shows each on a card where a tap copies it and brings up a
 * toast. The text field above the list has its own local state, which the list does not use.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dataPlanApi, type PromoCodeEntry } from '#/api/dataPlanApi';
import { Button, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { TextField } from '#/components/fields/TextField';
import { LoginTitleHeader } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Icon } from '#/components/pictures/Icon';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useContent } from '#/hooks/useContent';
import { useCopy } from '#/hooks/useCopy';

/** The market's promo codes, ready to be copied. */
export function Vouchers() {
  // Trimmed at every change, so spaces at either end never reach the state: ' AB1 ' is kept as
  // 'AB1'.
  const [code, setCode] = useState('');
  const [copy, copied] = useCopy();
  const codes = useContent<PromoCodeEntry[]>(async () => {
    const { message, status, data } = await dataPlanApi.getKestrelPackageList();
    // Both the message and the status must report success. Otherwise the content is undefined, and
    // the heading stands without cards below it.
    return message === 'success' && status ? data : undefined;
  });

  // The item code is the text shown, the text copied and the key of the card, so it has to be
  // unique within the list.
  return (
    <Screen
      header={<LoginTitleHeader title="Vouchers" />}
      toast={copied && { words: 'Referral Copy To Clipboard' }}
    >
      <SectionTitle>Input Promo Code</SectionTitle>
      <Card>
        <TextField
          placeholder="Promo Code"
          value={code}
          onChangeText={(text) => setCode(text.trim())}
        />
        <Button text="Apply" disabled />
      </Card>
      <SectionTitle tx="KestrelMarketPromoCodes" />
      {codes?.map(({ description, itemcode }) => (
        <Card key={itemcode}>
          <Text numberOfLines={3}>{description}</Text>
          <View style={styles.row}>
            <Touchable onPress={() => void copy(itemcode)} style={styles.code}>
              <Text preset="heading" color={colors.accent} numberOfLines={1}>
                {itemcode}
              </Text>
              <Icon name="copy" size={20} color={colors.accent} />
            </Touchable>
            <Text preset="small">T&C</Text>
          </View>
        </Card>
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  code: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
