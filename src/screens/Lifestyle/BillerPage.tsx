import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { type BillerAccount, lifestyleApi } from '#/api/lifestyleApi';
import { Button } from '#/components/Button';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { AccountProductTab, phoneCategories } from '#/config/lifestyle';
import { useRouter } from '#/hooks/navigation';
import { useTask } from '#/hooks/useTask';
import type { IconName } from '#/images/icons';
import { accepted } from '#/utils/answers';
import { rm } from '#/utils/values';
import { hasAmounts, readAmount } from './billerAmount';
import { BillerChoice } from './BillerChoice';
import { BillerNotes } from './BillerNotes';
import { isNumberOf, savedNumber } from './billerNumber';
import { BillerNumberInput } from './BillerNumberInput';
import { idOf } from './billState';
import { ReloadAmountPicker } from './ReloadAmountPicker';
import { StepBar } from './StepBar';
import { type BillerKind, useBillers } from './useBillers';

export interface Kind extends BillerKind {
  name: string;
  icon: IconName;
}

interface Step {
  title: string;
  /** The user's choice in this step. */
  chosen?: string;
  body: ReactNode;
}

interface Props {
  title: string;
  /** With several kinds, the page goes step by step, and the first step is the choice of the kind. */
  kinds: readonly [Kind, ...Kind[]];
}

/** Orders a reload or the payment of a bill: the number, the biller and the amount. */
export function BillerPage({ title, kinds }: Props) {
  const router = useRouter();
  const [kind, setKind] = useState(kinds[0]);
  const [number, setNumber] = useState('');
  const [name, setName] = useState<string>();
  const [typed, setTyped] = useState('');
  const [step, setStep] = useState(0);
  const isStepped = kinds.length > 1;

  const billers = useBillers(kind);
  const operator = billers.rows.find((biller) => biller.name === name);
  const amount = operator && readAmount(operator, typed).amount;
  const isReady = isNumberOf(kinds[0].category, number) && amount !== undefined;

  const [confirm, confirming] = useTask(
    async () => {
      const { category, method } = kind;
      const account = phoneCategories.includes(category) ? 'phoneNumber' : 'accountNumber';
      const send = isStepped ? lifestyleApi.reloadPrepaid : lifestyleApi.reloadPostpaid;
      const answer = await send({
        category,
        method,
        reloadType: kinds[0].type,
        operator: name!,
        amount: amount!,
        [account]: number.trim(),
      });
      const id = answer.data && idOf(answer.data);
      accepted(answer, id);
      // Clears the amount after the payment, so that the user doesn't order it again by mistake.
      void router
        .openForResult('KestrelMarketCheckout', { id })
        .then((paid) => paid && setTyped(''));
    },
    { onFailure: 'retry' },
  );

  /** For data packages no account can be saved. */
  const hasAccounts = AccountProductTab.some(({ value }) => value === kinds[0].category);
  const pick = (account: BillerAccount) => {
    setNumber(savedNumber(account));
    setName(account.Operator?.name);
  };

  const chooseKind = (method: string) => {
    setKind(kinds.find((one) => one.method === method)!);
    setName(undefined);
    setTyped('');
  };

  const amounts = () => {
    if (!operator) return <Text preset="small">Please select an operator first.</Text>;
    if (!hasAmounts(operator)) return <Text preset="small" tx="NoAmountsNow" />;
    return <ReloadAmountPicker operator={operator} value={typed} onChange={setTyped} />;
  };
  const steps: Step[] = [
    {
      title: 'Select Operator',
      chosen: operator?.name,
      body: <BillerChoice list={billers} value={operator?.name} onChange={setName} />,
    },
    {
      title: 'Select Amount',
      chosen: amount === undefined ? '' : `RM ${amount}`,
      body: amounts(),
    },
  ];
  if (isStepped) {
    steps.unshift({
      title: 'Direct / Softpin',
      chosen: kind.name,
      body: (
        <ChoiceGrid
          marked
          label={title}
          columns={2}
          options={kinds.map((one) => ({ value: one.method, label: one.name, icon: one.icon }))}
          value={kind.method}
          onChange={chooseKind}
        />
      ),
    });
  }

  return (
    <Screen
      tone="market"
      header={<Header band="none" title={title} />}
      busy={confirming}
      footer={
        <Button
          text={['Continue', amount !== undefined && rm(amount)].filter(Boolean).join(' · ')}
          disabled={!isReady}
          onPress={() => void confirm()}
        />
      }
    >
      <BillerNumberInput
        category={kinds[0].category}
        value={number}
        onChange={setNumber}
        onPick={hasAccounts ? pick : undefined}
      />
      {isStepped ? (
        <>
          <StepBar
            steps={steps.map((one, at) => ({ ...one, title: `${at + 1}. ${one.title}` }))}
            step={step}
            onClick={setStep}
          />
          {steps[step]?.body}
        </>
      ) : (
        steps.map((one) => (
          <View key={one.title} style={{ gap: space.m }}>
            <SectionTitle>{one.title}</SectionTitle>
            {one.body}
          </View>
        ))
      )}
      {!isStepped && operator && <BillerNotes operator={operator} />}
    </Screen>
  );
}
