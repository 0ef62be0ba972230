import { onlineStoreApi } from '#/api/onlineStoreApi';
import { Button } from '#/components/Button';
import { Select } from '#/components/fields/Select';
import { EmailField, TextField } from '#/components/fields/TextField';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { useParams, useRouter } from '#/hooks/navigation';
import { useForm } from '#/hooks/useForm';
import { listFailure } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { refusalText } from '#/utils/messages';
import { methodsFor } from '#/utils/paymentMethods';
import { type StoreDeliveryForm, emptyForm, deliveryProblems } from './delivery';
import type { OnlineStoreOrder } from './storeOrder';
import { StoreScreen } from './StoreScreen';
import { useStoreList } from './useStoreList';

const languages = [
  { value: 'ENG', label: 'English' },
  { value: 'MLY', label: 'Malay' },
  { value: 'CHN', label: 'Chinese' },
] as const;

const sample = 'name@example.com';
const notice =
  'Do note that the details provided here is for delivery purposes only. For new sign ups via online, you are required to download the TARVO KESTREL APP to activate your account via information verification and facial recognition when you receive your SIM.';

/** Asks for the name and address for the delivery of the new SIM, and for the payment method. */
export function DeliveryDetail() {
  const order = useParams<OnlineStoreOrder>();
  const router = useRouter();
  const translate = useText();
  const states = useStoreList(onlineStoreApi.getStates, 26003, (answer) => {
    throw new Refusal(refusalText(answer));
  });
  const isListed = (code?: string) => states.rows.some(({ StateCode }) => StateCode === code);
  const judge = (form: StoreDeliveryForm) =>
    deliveryProblems({ ...form, states: isListed(form.states) ? form.states : undefined });
  const { form, field, change, check, problems } = useForm(emptyForm, judge);

  const checkOut = () => {
    const { cemail, ...delivery } = form;
    if (check()) return router.open('OrderSumamry', { ...order, ...delivery });
    const text = Object.values(judge(form)).find(Boolean);
    void ask({ kind: 'error', title: 'Validation Error', text, buttons: [translate('Retry')] });
  };

  return (
    <StoreScreen
      upper="General"
      lower="Information"
      busy={states.busy}
      footer={<Button text="Checkout" onPress={checkOut} />}
    >
      <Text preset="small">{notice}</Text>
      <SectionTitle>Account</SectionTitle>
      <TextField
        title="Full Name (Per NRIC/Passport) *"
        placeholder="Full Name"
        autoComplete="name"
        {...field('fullname')}
      />
      <TextField
        title="Alternate Contact Number *"
        placeholder="e.g 01XXXXXXXX"
        inputMode="numeric"
        maxLength={12}
        {...field('contactnum')}
      />
      <EmailField title="E-mail Address *" placeholder={sample} {...field('email')} />
      <EmailField
        title="Confirm E-mail Address *"
        placeholder={sample}
        autoComplete="off"
        {...field('cemail')}
      />
      <TextField
        title="Address (Add notice for delivery) *"
        placeholder="Please Enter"
        multiline
        numberOfLines={10}
        {...field('address')}
      />
      <TextField
        title="Postcode *"
        placeholder="Please Enter"
        inputMode="numeric"
        autoComplete="postal-code"
        maxLength={5}
        {...field('postcode')}
      />
      <TextField title="City *" placeholder="Please Enter" {...field('city')} />
      {states.failed && !states.rows.length ? (
        <LoadFailed small text={listFailure(states)} onRetry={() => void states.retry()} />
      ) : (
        <Select
          title="State *"
          placeholder="Select State"
          choices={states.rows.map(({ StateCode, name }) => ({ value: StateCode, label: name }))}
          value={form.states}
          onChange={(code) => change({ states: code })}
          error={problems.states}
        />
      )}
      <Select
        title="Preferred Language *"
        placeholder="Select Preferres Language"
        choices={languages}
        value={form.preferrredLang}
        onChange={(preferrredLang) => change({ preferrredLang })}
        error={problems.preferrredLang}
      />
      <Select
        title="Payment Method *"
        placeholder="Select Payment Method"
        choices={methodsFor({})}
        value={form.paymentMethod}
        onChange={(paymentMethod) => change({ paymentMethod })}
        error={problems.paymentMethod}
      />
    </StoreScreen>
  );
}
