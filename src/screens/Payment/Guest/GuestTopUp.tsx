import { superAppApi } from '#/api/superAppApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { PhoneField } from '#/components/fields/PhoneField';
import { type Choice, Select } from '#/components/fields/Select';
import { EmailField, TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { useRouter } from '#/hooks/navigation';
import { useForm } from '#/hooks/useForm';
import { useNarrow } from '#/hooks/useNarrow';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { Refusal } from '#/utils/answers';
import { amountProblem, type GuestChoice } from './guestOrder';

const amounts = [10, 30, 50, 100].map((value) => ({ value: `${value}`, label: `RM${value}` }));

const methods: Choice<GuestChoice['selectedPayment']>[] = [
  { value: 0, label: 'Credit Card', icon: 'card' },
  { value: 1, label: 'Online Banking', icon: 'bank' },
];

/** Tops up a number or pays its bill. The user needs neither a line nor an account. */
export function GuestTopUp() {
  const router = useRouter();
  const translate = useText();
  const isNarrow = useNarrow();
  const { form, change, field } = useForm({
    msisdn: '',
    email: '',
    amount: '',
    method: 0 as GuestChoice['selectedPayment'],
  });
  const { msisdn, email, amount, method } = form;
  const problem = amountProblem(amount);
  const userNumber = msisdn.slice(2);

  const [lookUp, looking] = useTask(
    async () => {
      const [found] = (await superAppApi.nonTarvoUserTopup({ msisdn })).data ?? [];
      const isRecord = typeof found === 'object';
      if (!isRecord || !(found.amountDue || found.offerCode)) {
        const words = !isRecord && found;
        throw new Refusal(words || translate('FailedToRetrieveSubscriberProfileNoMsisdn'));
      }
      const choice: GuestChoice = {
        amount,
        emailText: email,
        userNumber,
        selectedPayment: method,
        customerName: found.name,
        useridproduct: found.idproduct,
        userprodcode: found.prodcode,
      };
      router.open('NonTarvoTopupPayment', { ...choice });
    },
    { reads: true },
  );

  return (
    <Screen
      header={<Header title="Top Up Mobile" band="gradient" />}
      busy={looking}
      footer={
        <Button
          tx="Proceed"
          icon="arrowRight"
          disabled={!userNumber || !email || !amount || !!problem}
          onPress={() => void lookUp()}
        />
      }
    >
      <Card>
        <Step number={1} text="Please key in the TARVO number to top-up or pay" />
        <PhoneField icon="phone" aria-label={translate('MobileNum')} {...field('msisdn')} />
      </Card>
      <Card>
        <Step number={2} text="Please key in the email address for receipt delivery" />
        <EmailField icon="mail" placeholder={translate('EmailAddress')} {...field('email')} />
      </Card>
      <Card>
        <Step number={3} text="Please select amount or enter custom amount to top-up" />
        <TextField
          unit="RM"
          aria-label={translate('EnterAmount')}
          inputMode="numeric"
          {...field('amount')}
          error={problem}
        />
        <ChoiceGrid
          label={translate('EnterAmount')}
          options={amounts}
          value={amount}
          onChange={(value) => change({ amount: value })}
          columns={isNarrow ? 2 : 4}
        />
        <Select
          title="Select Your Payment Method"
          placeholder={translate('SelectPayment')}
          choices={methods}
          value={method}
          onChange={(value) => change({ method: value })}
        />
      </Card>
    </Screen>
  );
}

const Step = ({ number, text }: { number: number; text: string }) => (
  <Text>
    <Text preset="strong">{`Step ${number}: `}</Text>
    {text}
  </Text>
);
