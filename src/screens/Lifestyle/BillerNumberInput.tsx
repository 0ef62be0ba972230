import { useState } from 'react';

import { type BillerAccount, lifestyleApi } from '#/api/lifestyleApi';
import { IconButton } from '#/components/Button';
import { FormSheet } from '#/components/dialogs/FormSheet';
import { PhoneField } from '#/components/fields/PhoneField';
import { TextField } from '#/components/fields/TextField';
import { EmptyState } from '#/components/lists/EmptyState';
import type { BillCategory } from '#/config/lifestyle';
import { useTask } from '#/hooks/useTask';
import { SelectableBillerAccountCard } from './BillerAccountCard';
import { isByPhone, isNumberOf, savedNumber } from './billerNumber';
import { itemsOf } from './itemsOf';

interface Props {
  category: BillCategory;
  value: string;
  onChange: (number: string) => void;
  error?: string;
  /** Called when the user picks a saved account. Without it, the field offers none. */
  onPick?: (account: BillerAccount) => void;
}

/** The phone or account number to pay for. The user types it or picks a saved account. */
export function BillerNumberInput({ category, value, onChange, error, onPick }: Props) {
  const [left, setLeft] = useState(false);
  const [accounts, setAccounts] = useState<BillerAccount[]>();

  const [offer, reading] = useTask(
    async () => {
      const answer = await lifestyleApi.getAccounts({ categories: category, limit: 50 });
      setAccounts(itemsOf(answer));
    },
    { reads: true, onFailure: 'retry' },
  );

  // No error shows while the user is still typing.
  const isWrong = left && !!value && !isNumberOf(category, value);
  const field = {
    value,
    onChangeText: onChange,
    onFocus: () => setLeft(false),
    onBlur: () => setLeft(true),
    error: error ?? (isWrong ? 'Please check the number' : undefined),
    right: onPick && (
      <IconButton
        icon="contacts"
        label="SavedAccounts"
        disabled={reading}
        onPress={() => void offer()}
      />
    ),
  };
  return (
    <>
      {isByPhone(category) ? (
        <PhoneField title="Phone Number" {...field} />
      ) : (
        <TextField
          title="Account Number"
          placeholder="As shown on your bill"
          autoCapitalize="characters"
          autoCorrect={false}
          maxLength={20}
          {...field}
          // Bills print the number in groups, and people type it like that.
          onChangeText={(text) => onChange(text.replace(/\s/g, ''))}
        />
      )}
      <FormSheet open={!!accounts} title="Saved accounts" onClose={() => setAccounts(undefined)}>
        {accounts?.map((account) => (
          <SelectableBillerAccountCard
            key={account.ID}
            account={account}
            selectedId={accounts.find((one) => savedNumber(one) === value)?.ID}
            onPress={() => {
              setAccounts(undefined);
              onPick?.(account);
            }}
          />
        ))}
        {!accounts?.length && (
          <EmptyState
            icon="contacts"
            title="No Account Found"
            text="You can save some under Account"
          />
        )}
      </FormSheet>
    </>
  );
}
