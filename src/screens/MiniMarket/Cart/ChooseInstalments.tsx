/*
 * Lets the user pick a bank and a number of months, and hands the matching plan to `onSelected`.
 * The two choices are stored apart and the plan is looked up from the pair, so they can be made in
 * either order. Confirm stays disabled until the pair belongs to a real plan.
 */
import { useState } from 'react';

import { Button } from '#/components/Button';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import type { BankInstallmentPlan } from '#/config/instalmentPlans';
import { useParams, useRouter } from '#/hooks/navigation';
import { rm } from '#/utils/values';
import { instalmentsFor } from './instalments';

interface Params {
  /** In RM. */
  totalPayment: number;
  onSelected: (plan: BankInstallmentPlan) => void;
}

/** The choice of the bank and of the number of instalments. */
export function ChooseInstalments() {
  const router = useRouter();
  const { totalPayment = 0, onSelected } = useParams<Params>();
  const [bank, setBank] = useState<string>();
  const [month, setMonth] = useState<number>();

  const plans = instalmentsFor(totalPayment);
  // Undefined until both are chosen, and again when the user moves to a bank that doesn't offer
  // the chosen months. If 24 months come from one bank only, picking another bank disables Confirm
  // until the months are changed.
  const plan = plans.find((one) => one.bank === bank && one.month === month);
  /** Before a bank is chosen, those of all banks. */
  const offered = plans.filter((one) => !bank || one.bank === bank);
  // Banks may share a number of months, so the set drops repeats. The compare function is needed
  // because the default sort compares as text and would put 12 before 6.
  const tenures = [...new Set(offered.map((one) => one.month))].sort((a, b) => a - b);
  const confirm = () => {
    if (!plan) return;
    onSelected?.(plan);
    router.back();
  };

  return (
    <Screen
      tone="market"
      header={<Header band="none" title="Easy Payment Plan" />}
      footer={<Button text="Confirm" disabled={!plan} onPress={confirm} />}
    >
      <SectionTitle preset="strong">Your credit card is from</SectionTitle>
      <ChoiceGrid
        label="Bank"
        columns={2}
        options={[...new Set(plans.map((one) => one.bank))].map((name) => ({
          value: name,
          label: name,
        }))}
        value={bank}
        onChange={setBank}
      />
      <SectionTitle preset="strong">You pay</SectionTitle>
      <ChoiceGrid
        label="Plan"
        columns={2}
        options={tenures.map((months) => ({
          value: months,
          label: `${months} months`,
          note: `${rm(totalPayment / months)} / month`,
        }))}
        value={month}
        onChange={setMonth}
      />
    </Screen>
  );
}
