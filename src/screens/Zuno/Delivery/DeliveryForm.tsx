/*
 * Takes the delivery address for a prize and sends it, or shows one sent earlier. The navigation
 * params supply the prize and the known address, which formOf turns into starting values. useForm
 * holds the edits and judges them with problemsOf. Submitting checks the form first, then
 * deliveryOf joins the fields with the prize's voucher data into one request, and after the
 * success screen the user goes back. With a known address the inputs are locked and Submit is
 * disabled.
 */
import { StyleSheet, View } from 'react-native';

import { once } from '#/api/once';
import type { RewardVoucher } from '#/api/rewardVoucher';
import { type PrizeDelivery, zunoApi } from '#/api/zunoApi';
import { Button } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { FieldError } from '#/components/fields/FieldError';
import { PhoneField } from '#/components/fields/PhoneField';
import { EmailField, TextField } from '#/components/fields/TextField';
import { GoBackArrowHeader } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useForm } from '#/hooks/useForm';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { ZunoLogo } from '#/images/ZunoPictures';
import { made, noByCode, Refusal } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { type PrizeDeliveryForm as DeliveryFields, deliveryOf, formOf, problemsOf } from './prize';

interface Params {
  /** The address that was sent earlier. The form then only shows it. */
  physicalReedem: PrizeDelivery | null;
  selectedContent: RewardVoucher;
}

/** Asks for the address to which a prize is sent. */
export function DeliveryForm() {
  const { physicalReedem: known, selectedContent: prize } = useParams<Params>();
  const router = useRouter();
  const translate = useText();
  const success = useSuccess();
  // Shared by useForm and the submit task, so the list of problems shown on refusal follows the
  // same rules as the form's own check.
  const judge = (entered: DeliveryFields) => problemsOf(entered, translate);
  const { form, field, change, problems, check } = useForm(formOf(known), judge);
  // A known address also makes formOf tick the consent box, so the locked form shows it as agreed.
  const fixed = !!known;

  const [submit, sending] = useTask(async () => {
    // The lines keep the order in which problemsOf adds its entries: a bad email first, then the
    // required fields, then the consent. With only the name and the tick missing, the text has two
    // bullets, Name and then Check Terms & Conditions. The throw ends the task before anything is
    // sent.
    if (!check()) {
      const lines = Object.values(judge(form)).map((problem) => `• ${problem}\n`);
      throw new Refusal(lines.join(''));
    }
    // A rejection here skips the two steps below, so this task neither reports success nor leaves
    // the form.
    await made(
      once(zunoApi.addPhysicalRedemptionZUNO, deliveryOf(form, prize)),
      ({ message }) => hasCode(message, 8052),
      noByCode(),
    );
    await success('PhysicalRewardThankYou', 'Back');
    router.back();
  });

  // The post code and email handlers come after the field() spread, so they take precedence over a
  // handler of the same name from it. The post code keeps its first five digits: "47a300 1"
  // becomes "473001" and then "47300".
  return (
    <Screen
      header={
        <GoBackArrowHeader
          center={
            <View style={styles.head}>
              <ZunoLogo size={36} />
              <Text preset="title" role="heading">
                Rewards
              </Text>
            </View>
          }
        />
      }
      busy={sending}
      footer={<Button text="Submit" disabled={fixed} onPress={() => void submit()} />}
    >
      <Text color={colors.inkSoft} style={styles.subtitle}>
        Delivery Details
      </Text>
      <TextField
        tx="Name"
        placeholder="Enter your name"
        autoComplete="name"
        editable={!fixed}
        {...field('subscriberName')}
      />
      <PhoneField tx="ContactNumber" editable={!fixed} {...field('msisdn')} />
      <TextField
        title="Address Line 1"
        placeholder="Line 1"
        autoComplete="address-line1"
        editable={!fixed}
        {...field('deliveryAddress1')}
      />
      <TextField
        title="Address Line 2"
        placeholder="Line 2"
        autoComplete="address-line2"
        editable={!fixed}
        {...field('deliveryAddress2')}
      />
      <TextField
        title="Post Code"
        autoComplete="postal-code"
        keyboardType="number-pad"
        editable={!fixed}
        {...field('postCode')}
        onChangeText={(text) => change({ postCode: text.replace(/\D/g, '').slice(0, 5) })}
      />
      <TextField title="State" editable={!fixed} {...field('stateValue')} />
      <EmailField
        title="Email Address (Optional)"
        editable={!fixed}
        {...field('emailAddress')}
        onChangeText={(text) => change({ emailAddress: text.trim() })}
      />
      <CheckBox
        label={`${translate('agreeStatement')}${translate('TnC')}`}
        checked={form.checkedAgree}
        disabled={fixed}
        onChange={(checkedAgree) => change({ checkedAgree })}
      >
        <Text>
          {translate('agreeStatement')}
          <Text
            tx="TnC"
            role="link"
            color={colors.accent}
            onPress={() => router.open('ZunoDeliveryAddressRewardTNC')}
          />
        </Text>
      </CheckBox>
      <FieldError text={problems.checkedAgree} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  subtitle: { fontStyle: 'italic' },
});
