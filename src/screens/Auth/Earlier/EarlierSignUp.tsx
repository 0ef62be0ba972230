import { useState } from 'react';

import { authApi } from '#/api/authApi';
import { Button } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { accepted, Refusal } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { RegistrationEnd } from './RegistrationEnd';
import { RegistrationFields } from './RegistrationFields';
import { useRegistration } from './useRegistration';

const flag = (yes: boolean) => (yes ? '1' : '0');

const titles = { SignUp: 'SignUp', SelfCareReg: 'SelfCareRegistration' } as const;

/** Creates a TARVO ID, the account of the first generation. */
export function EarlierSignUp() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const { changeTo } = useParams<{ changeTo: keyof typeof titles }>();
  const selfCare = changeTo === 'SelfCareReg';
  const registration = useRegistration();
  const { form, refusal, agreed } = registration;
  const [newsletter, setNewsletter] = useState(false);

  const [submit, sending] = useTask(async () => {
    const wrong = refusal(changeTo === 'SignUp');
    if (wrong) throw new Refusal(translate(wrong));
    if (changeTo !== 'SignUp') return;

    const permit = await authApi.getTARVOIDRegistrationToken({});
    accepted(permit, hasCode(permit.code, 24137) && permit.data);
    const answer = await authApi.TARVOIDRegistration({
      token: permit.data.access_token,
      country_prefix: '60',
      email: form.email,
      first_name: form.firstName,
      last_name: form.lastName,
      mobile_phone: form.msisdn,
      newsletter: flag(newsletter),
      password: form.password,
      password_confirmation: form.repeated,
      pdpa: flag(agreed),
    });
    accepted(answer, hasCode(answer.code, 24147));
    void succeed('CongratsAccCreated', 'Continue').then(() => router.open('LoginAuth'));
  });

  return (
    <Screen
      header={<Header tx={changeTo && titles[changeTo]} />}
      background={colors.surface}
      busy={sending}
    >
      <RegistrationFields {...registration} />
      {selfCare ? (
        <Button text="Verify" icon="arrowRight" onPress={() => void submit()} />
      ) : (
        <RegistrationEnd {...registration} signIn="LoginAuth" onSubmit={() => void submit()}>
          <CheckBox label={translate('newsletter')} checked={newsletter} onChange={setNewsletter}>
            <Text tx="newsletter" />
          </CheckBox>
        </RegistrationEnd>
      )}
    </Screen>
  );
}
