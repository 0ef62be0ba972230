/*
 * Lets the user choose how to pay and reports the choice through `onChange`; the choice itself is
 * kept by the caller. Online banking and cards are reported at once. Instalments first open
 * another screen and are reported only when it gives back a plan, which then appears below the
 * options with a button to choose again.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { type Choice, Select } from '#/components/fields/Select';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import type { BankInstallmentPlan } from '#/config/instalmentPlans';
import { useRouter } from '#/hooks/navigation';
import { rm } from '#/utils/values';
import type { PaymentChoice } from './checkoutView';
import { participatingBanks, instalmentsFor } from './instalments';

interface Props {
  /** The amount to pay, in RM. */
  total: number;
  /**
   * Undefined until a method is chosen. Online banking and cards are reported without a plan, so a
   * switch to one of them also takes the plan's block off the screen.
   */
  value?: PaymentChoice;
  onChange: (payment: PaymentChoice) => void;
}

/** The choice of the payment method. Instalments are chosen only once the user has picked a bank's plan. */
export function CheckoutPaymentOption({ total, value, onChange }: Props) {
  const router = useRouter();
  const { accentSoft } = usePalette();
  const plan = value?.plan;
  const options: Choice<PaymentChoice['type']>[] = [
    { value: 'Fpx', label: 'Online Banking', icon: 'bank' },
    { value: 'CreditCard', label: 'Debit / Credit Card', icon: 'card' },
  ];
  // Without any participating bank the option is left out altogether. With banks but no plan for
  // this total it stays visible and is disabled.
  if (participatingBanks.length) {
    options.push({
      value: 'Installment',
      label: 'Easy Payment Plan',
      icon: 'calendar',
      disabled: !instalmentsFor(total).length,
    });
  }

  const choosePlan = async () => {
    const chosen = await router.openForResult<BankInstallmentPlan>('CreditCardInstallment', {
      totalPayment: total,
    });
    // Without a plan nothing is reported, so the earlier method, or the earlier plan, stays
    // chosen.
    if (chosen) onChange({ type: 'Installment', plan: chosen });
  };

  // The monthly amount is worked out from the current total and isn't stored with the plan: 1200
  // over 12 months shows 100, and a total that drops to 1080 shows 90.
  return (
    <Card>
      <Select
        title="PAYMENT OPTION"
        placeholder="Select Payment Option"
        choices={options}
        value={value?.type}
        onChange={(type) => (type === 'Installment' ? void choosePlan() : onChange({ type }))}
      />
      {plan && (
        <View style={[styles.plan, { backgroundColor: accentSoft }]}>
          <IconDisc name="bank" size={32} />
          <View style={styles.texts}>
            <Text preset="strong">Easy Payment Plan</Text>
            <Text preset="small">{plan.bank}</Text>
            <Text preset="small">
              {`${plan.month}x @ ${plan.interest}% ${rm(total / plan.month)} / month`}
            </Text>
          </View>
          <Button
            small
            preset="plain"
            text="Change Plan"
            onPress={() => void choosePlan()}
            style={styles.change}
          />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  plan: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.s,
    padding: space.m,
    borderRadius: radius.m,
  },
  texts: { flex: 1, minWidth: 150 },
  change: { paddingHorizontal: 0 },
});
