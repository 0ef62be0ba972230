import { useState } from 'react';
import { Keyboard } from 'react-native';

import { authApi } from '#/api/authApi';
import { Button } from '#/components/Button';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { userWith } from '#/store/userWith';
import { granted, Refusal, refuse } from '#/utils/answers';
import { secretSender } from '#/utils/secretSender';
import { hasCode } from '#/utils/values';
import { NewPasswordFields } from './NewPasswordFields';

interface Params {
  enterOtp: string;
  forgotHash: string;
  /** Set when the first step of the sign-in must open afterwards. Otherwise the password step opens. */
  forgetScreen: string;
  email: string;
}

/** Replaces a forgotten password, with the code that was just accepted. */
export function NewPassword() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const { enterOtp = '', forgotHash, forgetScreen, email = '' } = useParams<Params>();
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');

  // The only way to check a password is to sign in with it.
  const [send] = useState(() =>
    secretSender(async (typed: string) => !!(await userWith({ email, password: typed })), {
      words: 'PASSWORD reset successfully',
    }),
  );

  const [change, changing] = useTask(async () => {
    if (password !== repeated) throw new Refusal(translate('PASSWORDMISMATCH'));
    const { answer, told } = await send(
      password,
      () => authApi.changePassword({ otp: enterOtp, password, hash: forgotHash }),
      ({ message }) => hasCode(message, 7037),
    );
    if (told) {
      const signIn = forgetScreen ? 'SuperAppLoginScreen' : 'SuperAppLoginPasswordScreen';
      return void succeed(told, 'Continue').then(() => router.open(signIn));
    }
    const { message, errors } = answer;
    refuse(message, {
      7039: 'WRONGOTP',
      7048: 'OLDPASSWORD',
      7049: 'NEWPASSWORD',
      6112: 'HASHNOTFOUND',
      6113: 'OTPEXPIRED',
      7032: 'MaxLimit',
    });
    if (errors?.[0]?.msg) throw new Refusal(translate('PasswordMustContain'));
    granted(answer, 7037);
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
      footer={<Button tx="NextButton" disabled={!ready} onPress={submit} />}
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
