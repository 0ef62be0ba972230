import { useState } from 'react';

import { Button } from '#/components/Button';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { useParams, useRouter } from '#/hooks/navigation';
import { rm } from '#/utils/values';
import { type BankInstallmentPlan, participatingBanks, planOf, tenuresFor } from './instalments';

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

  const confirm = () => {
    if (!bank || !month) return;
    onSelected?.(planOf(bank, month));
    router.back();
  };

  return (
    <Screen
      tone="market"
      header={<Header band="none" title="Easy Payment Plan" />}
      footer={<Button text="Confirm" disabled={!bank || !month} onPress={confirm} />}
    >
      <SectionTitle preset="strong">Your credit card is from</SectionTitle>
      <ChoiceGrid
        label="Bank"
        columns={2}
        options={participatingBanks.map((name) => ({ value: name, label: name }))}
        value={bank}
        onChange={setBank}
      />
      <SectionTitle preset="strong">You pay</SectionTitle>
      <ChoiceGrid
        label="Plan"
        columns={2}
        options={tenuresFor(totalPayment).map((tenure) => ({
          value: tenure.month,
          label: `${tenure.month} months`,
          note: `${rm(totalPayment / tenure.month)} / month`,
        }))}
        value={month}
        onChange={setMonth}
      />
    </Screen>
  );
}
