import { useRef, useState } from 'react';
import { View } from 'react-native';

import { financeApi, type FinancePage } from '#/api/financeApi';
import { once } from '#/api/once';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Loader } from '#/components/dialogs/Loader';
import { SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { Select } from '#/components/fields/Select';
import { EmailField, TextField } from '#/components/fields/TextField';
import { colors, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useForm } from '#/hooks/useForm';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { made, noByCode, Refusal, Unconfirmed } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { emptyApplication, applicationProblems } from './application';
import { CustomModal } from './CustomModal';
import { Declaration } from './Declaration';
import { incomes } from './products';

/** What the bank's dialog says about an application. */
const outcomes = {
  sent: {
    status: SimpleAlertStatus.success,
    title: 'Thank You!',
    subTitle:
      'Your submission has been received. Our representatives will get in touch with you shortly.',
  },
  refused: {
    status: SimpleAlertStatus.warning,
    title: 'Sorry !',
    subTitle: 'Your submission has not been sent, Please try again in a few moments.',
  },
};

interface Props {
  page: FinancePage;
  /** Which product the application is for. */
  submission: string;
  /** Scrolls the screen to this height. */
  leadTo: (y: number) => void;
}

/** The form that asks the bank to contact the user about a product. */
export function ApplicationForm({ page, submission, leadTo }: Props) {
  const router = useRouter();
  const translate = useText();
  const top = useRef(0);
  const [outcome, setOutcome] = useState<keyof typeof outcomes>();
  const { form, field, change, problems, check, reset } = useForm(
    emptyApplication,
    applicationProblems,
    { early: true },
  );

  const succeed = useSuccess();
  const [send, sending] = useTask(async () => {
    try {
      await made(
        once(financeApi.addKadkredit, { ...form, submission }),
        ({ message }) => hasCode(message, 8011),
        noByCode(),
        () => new Unconfirmed(translate('SubmissionNotConfirmed')),
      );
      reset();
      if (!router.isInFront()) return void succeed({ words: outcomes.sent.subTitle });
      setOutcome('sent');
    } catch (failure) {
      if (failure instanceof Unconfirmed) throw failure;
      if (!router.isInFront()) throw new Refusal(outcomes.refused.subTitle, outcomes.refused.title);
      setOutcome('refused');
    }
  });
  const close = () => {
    setOutcome(undefined);
    // After a refusal the form stays open, with all that was typed.
    if (outcome === 'sent') router.open('SuperAppFinance', { data: {} });
  };

  return (
    <View onLayout={({ nativeEvent }) => (top.current = nativeEvent.layout.y)}>
      <Card style={{ gap: space.l }}>
        <TextField
          title="Name"
          required
          placeholder="Full name as per IC"
          autoComplete="name"
          {...field('name')}
        />
        <TextField title="NRIC No." required placeholder="901231101234" {...field('nric')} />
        <TextField
          title="Mobile No."
          required
          unit="+60"
          placeholder="1123456789"
          keyboardType="phone-pad"
          autoComplete="tel-national"
          {...field('mobilePhone')}
        />
        <EmailField
          title="Email"
          required
          placeholder="Enter your email address"
          {...field('email')}
        />
        <Select
          title="Yearly Income"
          required
          placeholder="Select your yearly income"
          choices={incomes.map((income) => ({ value: income, label: income }))}
          value={form.income}
          onChange={(income) => change({ income })}
          error={problems.income}
        />
        <Declaration
          page={page}
          checked={form.checked}
          onChange={(checked) => change({ checked })}
        />
        <Button
          text="Submit"
          disabled={!form.checked}
          style={{ backgroundColor: form.checked ? colors.navy : colors.line }}
          onPress={() => (check() ? void send() : leadTo(top.current))}
        />
      </Card>
      <Loader loader={sending} />
      <CustomModal
        isOpen={!!outcome}
        {...(outcome && outcomes[outcome])}
        buttonsYesNo={[{ title: 'Done' }]}
        yesAction={close}
      />
    </View>
  );
}
