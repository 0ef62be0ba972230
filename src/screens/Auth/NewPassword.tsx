import { useState } from 'react';
import { Keyboard } from 'react-native';

import { authApi } from '#/api/authApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { granted, Refusal, refuse } from '#/utils/answers';
import { isTaken } from './codeRefusals';
import { NewPasswordFields } from './NewPasswordFields';
import { useRepeatable } from './useRepeatable';

interface Params {
  enterOtp: string;
  forgotHash: string;
  /** Set = the sign-in starts again; otherwise only its password step. */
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

  const repeatable = useRepeatable();

  const done = () => {
    const signIn = forgetScreen ? 'SuperAppLoginScreen' : 'SuperAppLoginPasswordScreen';
    void succeed('PASSWORD reset successfully', 'Continue').then(() => router.open(signIn));
  };

  const [change, changing] = useTask(async () => {
    if (password !== repeated) throw new Refusal(translate('PASSWORDMISMATCH'));
    const { answer, again } = await repeatable(password, () =>
      authApi.changePassword({ otp: enterOtp, password, hash: forgotHash }),
    );
    const { message, errors } = answer;
    if (isTaken(answer, again)) return done();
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
    done();
  });

  return (
    <Screen
      background={colors.surface}
      header={<Header tx="ResetPassword" />}
      busy={changing}
      footer={
        <Button
          tx="NextButton"
          disabled={!password || !repeated}
          onPress={() => {
            Keyboard.dismiss();
            void change();
          }}
        />
      }
    >
      <NewPasswordFields
        title={translate('setPassword')}
        placeholders={['NewPassword', 'ConfrimPassword']}
        password={password}
        onPassword={setPassword}
        repeated={repeated}
        onRepeated={setRepeated}
      />
    </Screen>
  );
}
