import { type BillerAccount, lifestyleApi } from '#/api/lifestyleApi';
import { once } from '#/api/once';
import { Button } from '#/components/Button';
import { FormSheet } from '#/components/dialogs/FormSheet';
import { CheckBox } from '#/components/fields/CheckBox';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { Select } from '#/components/fields/Select';
import { TextField } from '#/components/fields/TextField';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { Text } from '#/components/Text';
import {
  AccountBillServices,
  AccountTypes,
  type BillCategory,
  CATEGORY,
  SubmitTypes,
} from '#/config/lifestyle';
import { useForm } from '#/hooks/useForm';
import { listFailure } from '#/hooks/usePagedList';
import { useTask } from '#/hooks/useTask';
import { made, Unsaved } from '#/utils/answers';
import { isNumberOf, savedNumber } from './billerNumber';
import { BillerNumberInput } from './BillerNumberInput';
import { useBillers } from './useBillers';

type AccountType = (typeof AccountTypes)[number]['value'];

const firstOf: Record<AccountType, BillCategory> = {
  Prepaid: CATEGORY.PREPAID,
  Postpaid: CATEGORY.POSTPAID,
  Bills: AccountBillServices[0].value,
};
const typeOf = (category: BillCategory): AccountType =>
  category === CATEGORY.PREPAID || category === CATEGORY.POSTPAID ? category : 'Bills';

/** Returns an account as the form has it. */
function entryOf(account: Partial<BillerAccount>) {
  const { category = CATEGORY.PREPAID, number = '' } = account;
  return {
    category,
    operator: account.Operator?.name ?? '',
    number: savedNumber({ category, number }),
    name: account.name ?? '',
    billingName: account.billingName ?? '',
    isDefault: !!account.isDefault,
  };
}

interface Props {
  method: (typeof SubmitTypes)['ADD' | 'EDIT'];
  /** The account to edit. Empty for a new one. */
  accountInfo: Partial<BillerAccount>;
  /** Called when the form closes, whether the account was saved or not. */
  onClose: () => void;
}

/** Saves an account for later payments, or changes a saved one. */
export function BillerAccountForm({ method, accountInfo, onClose }: Props) {
  const { ID } = accountInfo;
  const { form, change, field, problems, check } = useForm(
    entryOf(accountInfo),
    ({ category, operator, number }) => ({
      operator: operator ? undefined : 'Please choose the operator',
      number: isNumberOf(category, number) ? undefined : 'Please check the number',
    }),
  );
  const { category } = form;
  const billers = useBillers({ category, type: category, method: 'Direct' });
  const choose = (next: BillCategory) => change({ category: next, operator: '', number: '' });

  const [save, saving] = useTask(async () => {
    if (!check()) return;
    const request = once(lifestyleApi.saveAccount, { ...form, ID });
    // This service refuses with an HTTP status. Any other answer is a yes, also an empty one.
    await made(
      request.then(() => ({ status: true })),
      undefined,
      undefined,
      () => new Unsaved(),
    );
    onClose();
  });

  return (
    <FormSheet
      open
      title={method === SubmitTypes.ADD ? 'Add New Info' : 'Edit Info'}
      onClose={onClose}
      footer={
        <Button text={saving ? 'Saving…' : 'Save'} disabled={saving} onPress={() => void save()} />
      }
    >
      <SegmentSwitch
        label="Type"
        options={AccountTypes}
        value={typeOf(category)}
        onChange={(type) => type !== typeOf(category) && choose(firstOf[type])}
      />
      {typeOf(category) === 'Bills' && (
        <Select<BillCategory>
          title="Service"
          placeholder="Choose the service"
          choices={AccountBillServices}
          value={category}
          onChange={choose}
        />
      )}
      {billers.failed ? (
        <LoadFailed small text={listFailure(billers)} onRetry={() => void billers.retry()} />
      ) : (
        <Select
          title="Operator"
          placeholder="Choose the operator"
          choices={billers.rows.map(({ name }) => ({ value: name, label: name }))}
          value={form.operator}
          onChange={(operator) => change({ operator })}
          disabled={!billers.loaded}
          error={problems.operator}
        />
      )}
      <BillerNumberInput
        category={category}
        value={form.number}
        onChange={(number) => change({ number })}
        error={problems.number}
      />
      <TextField title="Name" {...field('name')} />
      <TextField title="Nick Name" {...field('billingName')} />
      <CheckBox
        label="Default account"
        checked={form.isDefault}
        onChange={(isDefault) => change({ isDefault })}
      >
        <Text>Default account</Text>
      </CheckBox>
    </FormSheet>
  );
}
