import { useState } from 'react';
import { Keyboard } from 'react-native';

import { authApi } from '#/api/authApi';
import { Button } from '#/components/Button';
import { TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { Text } from '#/components/Text';
import { useParams } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/store';
import { useDevice } from '#/hooks/useDevice';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { loginRequest } from '#/store/actions';
import { Refusal, refuse } from '#/utils/answers';
import { isValidEmailAddress } from '#/utils/email';
import { codeText } from '#/utils/messages';
import { hasCode } from '#/utils/values';
import { NewPasswordFields } from './NewPasswordFields';
import { useRepeatable } from './useRepeatable';

interface Params {
  MSISDNO: string;
  /** Of the code that has proven the number. */
  hash: string;
}

/** The last step to an account: an e-mail address and a password for the proven number. */
export function SignUpPassword() {
  const translate = useText();
  const succeed = useSuccess();
  const dispatch = useAppDispatch();
  const { osType } = useDevice();
  const { MSISDNO = '', hash } = useParams<Params>();
  const signingIn = useAppSelector((state) => state.common.isLoading);
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const [wrong, setWrong] = useState({ email: false, repeated: false });
  const [registered, setRegistered] = useState(false);
  const repeatable = useRepeatable();

  const signIn = () => void dispatch(loginRequest({ email: email.trim(), password }));

  const [register, registering] = useTask(async () => {
    const { answer, again } = await repeatable(email.trim(), () =>
      authApi.registerData({
        email: email.trim(),
        password,
        MSISDN: MSISDNO,
        OSType: osType,
        registrationType: 1,
        hash,
      }),
    );
    const { message, errors = [] } = answer;
    // The account was made the last time.
    if (again && hasCode(message, 7057)) {
      setRegistered(true);
      return signIn();
    }
    refuse(message, {
      7057: 'DuplicateEmail',
      7059: 'RegisterFailed',
      7086: 'RegisterFailedSSO',
      7047: 'GeneratingToken',
    });
    if (!hasCode(message, 7007)) {
      if (errors[0]?.msg) throw new Refusal(translate('PasswordPattern'));
      const reason = errors[1]?.msg || errors[2]?.msg;
      throw new Refusal(reason ? codeText(reason) : translate('RegisterError'));
    }
    setRegistered(true);
    void succeed('Register success', 'Continue').then(signIn);
  });

  const next = () => {
    Keyboard.dismiss();
    const found = { email: !isValidEmailAddress(email), repeated: repeated !== password };
    setWrong(found);
    if (found.email || found.repeated) return;
    // The account is there, but the sign-in that followed has failed.
    if (registered) signIn();
    else void register();
  };

  return (
    <Screen
      background={colors.surface}
      header={<Header tx="SETPASSWORD" />}
      busy={registering || signingIn}
      footer={<Button tx="NextButton" disabled={!email || !password || !repeated} onPress={next} />}
    >
      <Text tx="EnterYourpassword" preset="heading" />
      <TextField
        icon="mail"
        placeholder={translate('EnterEmail')}
        value={email}
        onChangeText={setEmail}
        error={wrong.email ? translate('InvalidEmail') : undefined}
        inputMode="email"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
      />
      <NewPasswordFields
        title={translate('setPassword')}
        placeholders={['EnterPassword', 'ConfrimPassword']}
        password={password}
        onPassword={setPassword}
        repeated={repeated}
        onRepeated={setRepeated}
        mismatch={wrong.repeated}
      />
    </Screen>
  );
}
