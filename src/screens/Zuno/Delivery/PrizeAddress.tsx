/*
 * Lays out inputs for a delivery address whose entries live only in the state of useForm. The text
 * inputs are bound by spreading field(key), while the phone input is wired by hand through
 * form.phone and change. Confirm is permanently disabled and has no handler, so nothing typed here
 * goes any further.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { RecipientField } from '#/components/fields/RecipientField';
import { EmailField, TextField } from '#/components/fields/TextField';
import { GoBackArrowZuno } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { space } from '#/components/theme';
import { useForm } from '#/hooks/useForm';

/**
 * The keys are the names that field() and change() use below, so renaming one means renaming it
 * there too. Empty strings give the inputs a defined value from the first render.
 */
const empty = {
  name: '',
  phone: '',
  email: '',
  line1: '',
  line2: '',
  city: '',
  state: '',
  zip: '',
  country: '',
};

/** A draft of an address form. It sends nothing. */
export function PrizeAddress() {
  // No judging function is passed, unlike in DeliveryForm, so this screen sets no rules for its
  // entries.
  const { form, field, change } = useForm(empty);
  return (
    <Screen
      header={<GoBackArrowZuno title="Delivery Address" />}
      footer={<Button tx="Confirm" icon="arrowRight" disabled />}
    >
      <TextField title="Subscriber Name" autoComplete="name" {...field('name')} />
      <RecipientField
        title="Phone Number"
        value={form.phone}
        onChange={(phone) => change({ phone })}
      />
      <EmailField title="Email Address" {...field('email')} />
      <TextField title="Delivery Address Line 1" autoComplete="address-line1" {...field('line1')} />
      <TextField title="Delivery Address Line 2" autoComplete="address-line2" {...field('line2')} />
      <View style={styles.pair}>
        <View style={styles.half}>
          <TextField title="City" {...field('city')} />
        </View>
        <View style={styles.half}>
          <TextField title="State" {...field('state')} />
        </View>
      </View>
      <View style={styles.pair}>
        <View style={styles.half}>
          <TextField title="Zip Code" autoComplete="postal-code" {...field('zip')} />
        </View>
        <View style={styles.half}>
          <TextField title="Country" autoComplete="country" {...field('country')} />
        </View>
      </View>
    </Screen>
  );
}

/**
 * Two halves with equal flex share the width that the gap leaves.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
});
