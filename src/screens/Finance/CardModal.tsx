import { StyleSheet, View } from 'react-native';

import { Facts } from '#/components/lists/Facts';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { CreditCardFace } from './CreditCardFace';
import { FinanceBox, type FinanceBoxProps } from './FinanceBox';
import type { CreditCardOffer } from './products';

interface Props extends FinanceBoxProps {
  /** The card is the first of the list. Without one, the box is empty. */
  jsondata: CreditCardOffer[];
}

/** The details of a credit card of the bank. */
export function CardModal({ jsondata: [card], ...props }: Props) {
  return (
    <FinanceBox
      {...props}
      title={card && `${card.name} Credit Card`}
      titleColor={colors.accent}
      share={[0.82, 0.68]}
    >
      {card && (
        <>
          <View style={styles.center}>
            <CreditCardFace card={card} scale={0.7} />
          </View>
          <Text center>{card.description}</Text>
          <SectionTitle>Annual Income</SectionTitle>
          <Facts rows={[['Min. Annual Income', `RM${card.income} p.a.*`]]} />
          <View style={styles.rule} />
          <SectionTitle>Fees & Charges</SectionTitle>
          <Facts
            rows={[
              ['Principal', card.fee],
              ['Supplementary', 'Not Applicable'],
            ]}
          />
          <Text preset="small" color={colors.onNavy} style={styles.footnote}>
            {card.footnote}
          </Text>
        </>
      )}
    </FinanceBox>
  );
}

const styles = StyleSheet.create({
  center: { alignItems: 'center' },
  rule: { height: 1, backgroundColor: colors.line },
  footnote: { padding: space.l, borderRadius: radius.m, backgroundColor: colors.accent },
});
