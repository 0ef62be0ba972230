import { useRef } from 'react';
import type { ScrollView } from 'react-native';

import { Card } from '#/components/Card';
import { FormattedField } from '#/components/fields/FormattedField';
import { PhoneField } from '#/components/fields/PhoneField';
import { EmailField, TextField } from '#/components/fields/TextField';
import { Facts } from '#/components/lists/Facts';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { haveArrived, useForm } from '#/hooks/useForm';
import { useOnChange } from '#/hooks/useOnChange';
import { useStoreRequest } from '#/hooks/useStoreRequest';
import { useText } from '#/hooks/useText';
import { refundFormRequest } from '#/store/actions';
import { ActivationScreen } from './ActivationScreen';
import { DocumentPictures } from './DocumentPictures';
import { refundProblems, type RefundFields } from './refundForm';
import { unremembered } from './unremembered';
import { useActivation } from './useActivation';

const empty: RefundFields = {
  fullName: '',
  bankAccount: '',
  bankName: '',
  email: '',
  phone: '',
  transactionId: '',
  transactionDate: '',
};

/** "2024-03-09" */
const asDate = (text: string) => {
  const digits = text.replace(/\D/g, '');
  return [digits.slice(0, 4), digits.slice(4, 6), digits.slice(6, 8)].filter(Boolean).join('-');
};

/** Requests a refund for a SIM card that can't be activated. */
export function RefundForm() {
  const router = useRouter();
  const send = useStoreRequest();
  const translate = useText();
  const { sim } = useActivation();
  const scroller = useRef<ScrollView>(null);
  const { form, field, change, problems, check } = useForm(empty, (fields) =>
    refundProblems(fields, translate),
  );

  const granted = useAppSelector((state) => state.ekycRefundForm.data);
  useOnChange(granted, () => {
    if (granted) haveArrived('RefundForm');
  });

  const submit = () => {
    if (!check()) return scroller.current?.scrollTo({ y: 0 });
    const request = refundFormRequest({
      bank_account: form.bankAccount,
      bank_account_name: form.bankName,
      email: form.email.trim(),
      full_name: form.fullName.trim(),
      iccid: sim?.idorder ?? null,
      image: form.proof!,
      phone_number: form.phone,
      plan_info: sim?.prodCode ?? null,
      transaction_date: form.transactionDate || null,
      transaction_id: form.transactionId || null,
    });
    send(request, () => router.replace('SuperApp'));
  };

  return (
    <ActivationScreen
      tx="RefundForm"
      band="none"
      scroller={scroller}
      onNext={submit}
      alerts={{
        onRetry: submit,
        error: { backButtonClose: true, backdropPressToClose: true },
      }}
    >
      <Text tx="RefundFormRemark" preset="small" color={colors.danger} />
      <Card>
        <Facts
          rows={[
            [translate('SerialNo'), sim?.idorder || '–'],
            [translate('SubscribePlan'), sim?.prodCode || '–'],
          ]}
        />
      </Card>
      <TextField
        tx="FullName"
        placeholder={translate('EnteryourFullName')}
        autoComplete="name"
        {...field('fullName')}
      />
      <TextField
        tx="BankAccount"
        placeholder={translate('BankAccountPlaceholder')}
        inputMode="numeric"
        {...unremembered}
        {...field('bankAccount')}
      />
      <TextField
        tx="BankAccountName"
        placeholder={translate('BankAccountNamePlaceholder')}
        {...field('bankName')}
      />
      <EmailField tx="EmailAddress" placeholder={translate('EnterEmail')} {...field('email')} />
      <PhoneField tx="AlternateMobileNumber" {...field('phone')} />
      <TextField
        tx="TransactionID"
        placeholder={translate('TransactionIDPlaceholder')}
        {...unremembered}
        {...field('transactionId')}
      />
      <FormattedField
        tx="TransactionDate"
        placeholder="YYYY-MM-DD"
        inputMode="numeric"
        value={form.transactionDate}
        error={problems.transactionDate}
        onType={(text) => change({ transactionDate: asDate(text) })}
      />
      <DocumentPictures
        tx="ProofOfPayment"
        title="Select Proof Of Payment"
        library="SelectImage"
        keep
        files={form.proof ? [form.proof] : []}
        onChange={([proof]) => change({ proof })}
        error={problems.proof}
      />
    </ActivationScreen>
  );
}
