/*
 * Shows the terms of the instalment plan as numbered clauses, a table of tenures and two notes. A
 * clause's number is its section's first number plus its position, so "Eligibility" runs from 4 to
 * 6 and the next section has to start at 7. Adding a clause therefore means raising the first
 * numbers of the later sections, and `bankClause` if the clause about the banks moves. The banks
 * and the table come from the same module that selects the plans, but the amounts within the
 * clauses and notes are plain text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { radius, space, tones } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { rm } from '#/utils/values';
import { participatingBanks, tenures } from './instalments';

const { danger, ink, line } = tones.market;
const headGround = '#E6EDFC';

/** Each section has the number of its first clause. */
const sections: [title: string, first: number, ...clauses: string[]][] = [
  [
    'Introduction',
    1,
    'The Kestrel Market Easy Payment Plan ("Easy Payment Plan") is a payment method with which buyers of the Kestrel Market pay for items of high value in instalments.',
    'Buyers pay 0% instalments for up to 12 months with these participating banks:',
    'With the Easy Payment Plan you pay a large amount now and repay it in instalments over a fixed period.',
  ],
  [
    'Eligibility',
    4,
    'You must qualify for a credit card of a participating bank. Debit cards are not eligible.',
    'The minimum purchase is RM500.00.',
    'Products of several sellers may be combined to reach the minimum purchase.',
  ],
  [
    'Easy Payment Plan',
    7,
    "The Easy Payment Plan is further subject to the Kestrel Market's general terms and policies. Terms defined there have the same meaning here.",
    "You find it on the checkout page under 'Payment Option' as the payment method 'Easy Payment Plan'.",
    'The Easy Payment Plan adds no charges to your purchase.',
    'The instalments run over 6 or 12 months, depending on the purchase price.',
    'The options are those of Table 1.',
  ],
];
/** The number of the clause that lists the banks. */
const bankClause = 2;

/**
 * The order must match the cells that `Table` builds for a row, because heading and cell are
 * paired by position alone.
 */
const columns = ['Option', 'Min Spend', 'Max Spend', 'Tenure Plan', 'Interest Rate'];
/**
 * The amounts repeat those of `tenures` and have to be changed together with them. The first note
 * is marked (i) and any other (ii), so a third one would need a mark of its own.
 */
const notes = [
  'A purchase from RM 500.00 has a tenure plan, which is the repayment plan, of 6 months. From RM 1,000.00 up to the maximum of RM 8,000.00 you choose 6 or 12 months.',
  'If your first purchase reaches RM 8,000.00, you finish paying it within the tenure before you buy under the Easy Payment Plan again.',
];

/** The market's terms for paying by card in instalments. */
export function InstallmentTerms() {
  const router = useRouter();
  return (
    <Screen
      tone="market"
      header={
        <Header
          band="none"
          below={
            <Text preset="title" role="heading" style={styles.title}>
              Kestrel Market Easy Payment Plan Terms and Conditions
            </Text>
          }
        />
      }
      footer={<Button text="Done" onPress={router.back} />}
    >
      <Card style={styles.card}>
        {sections.map(([title, first, ...clauses]) => (
          <View key={title} style={styles.section}>
            <SectionTitle>{title}</SectionTitle>
            {clauses.map((text, at) => (
              <Numbered key={text} mark={`${first + at}.`}>
                <Text>{text}</Text>
                {first + at === bankClause && (
                  <Text preset="strong" style={styles.banks}>
                    {participatingBanks.join(', ')}
                  </Text>
                )}
              </Numbered>
            ))}
          </View>
        ))}
        <Table />
        {notes.map((text, at) => (
          <Numbered key={text} mark={at ? '(ii)' : '(i)'}>
            <Text preset="small">{text}</Text>
          </Numbered>
        ))}
      </Card>
    </Screen>
  );
}

/**
 * The mark has a fixed width, so the texts of all clauses and notes begin at the same edge. The
 * children share one column, which puts the names of the banks below the text of their clause.
 */
const Numbered = ({ mark, children }: { mark: string; children: ReactNode }) => (
  <View style={styles.clause}>
    <Text preset="strong" style={styles.mark}>
      {mark}
    </Text>
    <View style={styles.text}>{children}</View>
  </View>
);

/**
 * Turns the tenures into rows of cells. The first one, with 6 months from 500 to 8000, becomes
 * "Option 1", the two limits with their marks, "6 months" and "0 %". The limits need keys because
 * they are elements inside an array.
 */
function Table() {
  const rows = tenures.map(({ month, least, most }, at) => [
    `Option ${at + 1}`,
    <Limit key="least" amount={least} mark="*" />,
    <Limit key="most" amount={most} mark="**" />,
    `${month} months`,
    '0 %',
  ]);
  // The headings are row 0 of the same list, so they get the same cell widths as the data. Only
  // that row has the tinted ground, and it leaves the text colour to the preset. Positions can
  // serve as keys because the rows never change their order.
  return (
    <View style={styles.section}>
      <View style={styles.table}>
        {[columns, ...rows].map((cells, row) => (
          <View key={row} style={[styles.row, row === 0 && { backgroundColor: headGround }]}>
            {cells.map((cell, at) => (
              <Text key={at} preset="tiny" color={row ? ink : undefined} style={styles.cell}>
                {cell}
              </Text>
            ))}
          </View>
        ))}
      </View>
      <Text preset="small" center style={styles.caption}>
        Table 1
      </Text>
    </View>
  );
}

/**
 * A fragment and not a view, because it is placed inside the `Text` of a cell and has to flow as
 * part of that text.
 */
const Limit = ({ amount, mark }: { amount: number; mark: string }) => (
  <>
    {rm(amount)}
    <Text preset="tiny" color={danger}>
      {mark}
    </Text>
  </>
);

/**
 * The table hides its overflow so that the tinted heading row is cut to the rounded corners. In a
 * cell, `paddingVertical` overrides `padding` above and below.
 */
const styles = StyleSheet.create({
  title: { paddingHorizontal: space.s },
  card: { gap: space.l },
  section: { gap: space.m },
  clause: { flexDirection: 'row', gap: space.s },
  mark: { width: 28 },
  text: { flex: 1, gap: space.xs },
  banks: { fontStyle: 'italic' },
  table: { borderWidth: 1, borderColor: line, borderRadius: radius.s, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  cell: { flex: 1, padding: space.xs, paddingVertical: space.s },
  caption: { fontStyle: 'italic' },
});
