import { useRef } from 'react';
import { View } from 'react-native';

import { financeApi, type FinancePage } from '#/api/financeApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Loader } from '#/components/dialogs/Loader';
import { Select } from '#/components/fields/Select';
import { TextField } from '#/components/fields/TextField';
import { space } from '#/components/theme';
import { confirmed } from '#/hooks/confirmed';
import { useRouter } from '#/hooks/navigation';
import { useForm } from '#/hooks/useForm';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { ask } from '#/utils/dialog';
import { hasCode } from '#/utils/values';
import { emptyApplication, applicationProblems } from './application';
import { Declaration } from './Declaration';
import { incomes } from './products';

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
  const { form, field, change, problems, check, reset } = useForm(
    emptyApplication,
    applicationProblems,
    { early: true },
  );

  const notSent = () =>
    void ask({
      kind: 'warning',
      title: 'Sorry !',
      text: 'Your submission has not been sent, Please try again in a few moments.',
      buttons: ['Done'],
    });

  const [send, sending] = useTask(
    async () => {
      const request = financeApi.addKadkredit({ ...form, submission });
      const { message } = await confirmed(request, () => {}, translate('SubmissionNotConfirmed'));
      if (!hasCode(message, 8011)) return notSent();
      reset();
      await ask({
        kind: 'success',
        title: 'Thank You!',
        text: 'Your submission has been received. Our representatives will get in touch with you shortly.',
        buttons: ['Done'],
      });
      router.open('SuperAppFinance', { data: {} });
    },
    { onFailure: notSent },
  );

  return (
    <View onLayout={({ nativeEvent }) => (top.current = nativeEvent.layout.y)}>
      <Card style={{ gap: space.l }}>
        <TextField
          title="Name *"
          placeholder="Full name as per IC"
          autoComplete="name"
          {...field('name')}
        />
        <TextField title="NRIC No. *" placeholder="901231101234" {...field('nric')} />
        <TextField
          title="Mobile No. *"
          unit="+60"
          placeholder="1123456789"
          keyboardType="phone-pad"
          autoComplete="tel-national"
          {...field('mobilePhone')}
        />
        <TextField
          title="Email *"
          placeholder="Enter your email address"
          inputMode="email"
          autoComplete="email"
          autoCapitalize="none"
          autoCorrect={false}
          {...field('email')}
        />
        <Select
          title="Yearly Income *"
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
          onPress={() => (check() ? void send() : leadTo(top.current))}
        />
      </Card>
      <Loader loader={sending} />
    </View>
  );
}
