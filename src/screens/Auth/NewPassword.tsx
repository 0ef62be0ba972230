import { useState } from 'react';
import { Keyboard } from 'react-native';

import { authApi } from '#/api/authApi';
import { once } from '#/api/once';
import { Button } from '#/components/Button';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { answered, granted, Refusal, refuse } from '#/utils/answers';
import { NewPasswordFields } from './NewPasswordFields';

interface Params {
  enterOtp: string;
  forgotHash: string;
  /** Set when the first step of the sign-in must open afterwards. Otherwise the password step opens. */
  forgetScreen: string;
}

/** Replaces a forgotten password, with the code that was just accepted. */
export function NewPassword() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const { enterOtp = '', forgotHash, forgetScreen } = useParams<Params>();
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');

  const [change, changing] = useTask(async () => {
    if (password !== repeated) throw new Refusal(translate('PASSWORDMISMATCH'));
    const request = { otp: enterOtp, password, hash: forgotHash };
    const answer = await answered(once(authApi.changePassword, request));
    refuse(answer.message, {
      7039: 'WRONGOTP',
      7048: 'OLDPASSWORD',
      7049: 'NEWPASSWORD',
      6112: 'HASHNOTFOUND',
      6113: 'OTPEXPIRED',
      7032: 'MaxLimit',
    });
    if (answer.errors?.[0]?.msg) throw new Refusal(translate('PasswordMustContain'));
    granted(answer, 7037);
    const signIn = forgetScreen ? 'SuperAppLoginScreen' : 'SuperAppLoginPasswordScreen';
    void succeed({ words: 'PASSWORD reset successfully' }, 'Continue').then(() =>
      router.open(signIn),
    );
  });

  const ready = !!password && !!repeated;
  const submit = () => {
    Keyboard.dismiss();
    void change();
  };

  return (
    <Screen
      background={colors.surface}
      header={<AuthHeaderBar tx="ResetPassword" />}
      busy={changing}
      footer={<Button preset="navy" tx="NextButton" disabled={!ready} onPress={submit} />}
    >
      <NewPasswordFields
        title={translate('setPassword')}
        placeholders={['NewPassword', 'ConfrimPassword']}
        password={password}
        onPassword={setPassword}
        repeated={repeated}
        onRepeated={setRepeated}
        onSubmit={() => ready && submit()}
      />
    </Screen>
  );
}
