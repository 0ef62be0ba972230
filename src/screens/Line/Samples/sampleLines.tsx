/*
 * Builds four pages from `SamplePage` with fixed content: two forms and two lists of facts. They
 * take no props, keep no state and pass no handlers to their buttons. The route table loads them
 * by their exported names.
 */
import { SamplePage } from '#/components/frames/SamplePage';
import { useText } from '#/hooks/useText';

/** Samples of future screens of the Line tab, with fixed values. They send and save nothing. */

const person = 'SITI AMINAH BINTI HASSAN';

/**
 * Needs no hook, because `tx` and `hint` take text keys and not finished text.
 */
export const AddLine = () => (
  <SamplePage
    tx="AddLineAccount"
    fields={[
      { tx: 'NickName', hint: 'EnterNickName' },
      { tx: 'FirstName', hint: 'EnteryourfirstName' },
      { tx: 'LastName', hint: 'Enteryourlastname' },
      { tx: 'MobileNumber', hint: 'Enteryourmobilenumber' },
    ]}
    buttons={[{ tx: 'Add', icon: 'plus' }]}
  />
);

/**
 * `rows` takes finished text, unlike `tx` and `links`, so the labels and some of the values are
 * translated here.
 */
export function LineDetails() {
  const translate = useText();
  return (
    <SamplePage
      title={person}
      rows={[
        [translate('MobileNumber'), '60 120 000 0000'],
        [translate('SubscriptionPlan'), 'K39 (RM 39.00)'],
        [translate('PlanType'), translate('Postpaid')],
        [translate('Status'), translate('Active')],
        [translate('OutstandingBalance'), 'RM 39.00'],
        [translate('Data'), `3.53 ${translate('GB')}`],
        [translate('AddOn'), `1 ${translate('Message').toLowerCase()}`],
      ]}
      links={['UpgradePlan', 'PayBill', 'Data']}
      buttons={[{ tx: 'ChangeName' }]}
    />
  );
}

/**
 * A field with `choices` offers a fixed set of values, and the others have at most a hint.
 */
export const AddNewPaymentMethod = () => (
  <SamplePage
    tx="AddNewPaymentMethod"
    fields={[
      { tx: 'PaymentType', choices: ['CreditCard'] },
      { tx: 'CardType', choices: ['VISA', 'MASTERCARD'] },
      { tx: 'CardholderName', hint: 'EnterNameonCard' },
      { tx: 'CardNumber', hint: 'EnterCardNumber' },
      { tx: 'ExpiryDate', choices: ['MM', 'YY'] },
      { tx: 'CVV' },
    ]}
    buttons={[{ tx: 'Next', icon: 'arrowRight' }]}
  />
);

/**
 * The card number and the CVV are written with their asterisks, so no code here masks them. A real
 * value put in their place would show in full.
 */
export function PaymentDetails() {
  const translate = useText();
  return (
    <SamplePage
      tx="PaymentDetail"
      rows={[
        [translate('CreditDebitCard'), translate('CreditCard')],
        [translate('BankName'), 'MERANTI BANK'],
        [translate('CardholderName'), person],
        [translate('CardNumber'), '**** **** **** 4242'],
        [translate('ExpiryDate'), '08 / 29'],
        [translate('CVV'), '***'],
      ]}
      buttons={[{ tx: 'DELETE', preset: 'danger' }]}
    />
  );
}
