import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { authApi } from '#/api/authApi';
import { device } from '#/api/device';
import { once } from '#/api/once';
import { Button } from '#/components/Button';
import { EmailField } from '#/components/fields/TextField';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { colors } from '#/components/theme';
import { useParams } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { loginRequest } from '#/store/actions';
import { answered, Refusal, refuse } from '#/utils/answers';
import { isValidEmailAddress } from '#/utils/email';
import { codeText } from '#/utils/messages';
import { hasCode } from '#/utils/values';
import { NewPasswordFields } from './NewPasswordFields';

interface Params {
  MSISDNO: string;
}

/** The last step of the sign-up: an e-mail address and a password for the proven number. */
export function SignUpPassword() {
  const translate = useText();
  const succeed = useSuccess();
  const dispatch = useAppDispatch();
  const { osType } = device;
  const { MSISDNO = '' } = useParams<Params>();
  const signingIn = useStoreBusy();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const first = useRef<TextInput>(null);
  /** What was wrong when the user last pressed "Next". */
  const [wrong, setWrong] = useState({ email: false, repeated: false });
  /** The address and password of the new account. If the sign-in with them fails, "Next" signs in again. */
  const created = useRef('');

  const [register, registering] = useTask(async () => {
    const account = { email, password };
    const signIn = () => void dispatch(loginRequest(account));
    if (created.current === JSON.stringify(account)) return signIn();
    const form = { ...account, MSISDN: MSISDNO, OSType: osType, registrationType: 1 } as const;
    const { message, errors = [] } = await answered(once(authApi.registerData, form));
    if (hasCode(message, 7007)) {
      created.current = JSON.stringify(account);
      return void succeed({ words: 'Register success' }, 'Continue').then(signIn);
    }
    refuse(message, {
      7057: 'DuplicateEmail',
      7059: 'RegisterFailed',
      7086: 'RegisterFailedSSO',
      7047: 'GeneratingToken',
    });
    if (errors[0]?.msg) throw new Refusal(translate('PasswordPattern'));
    const reason = errors[1]?.msg || errors[2]?.msg;
    throw new Refusal(reason ? codeText(reason) : translate('RegisterError'));
  });

  const ready = !!email && !!password && !!repeated;
  const next = () => {
    Keyboard.dismiss();
    const found = { email: !isValidEmailAddress(email), repeated: repeated !== password };
    setWrong(found);
    if (!found.email && !found.repeated) void register();
  };

  return (
    <Screen
      background={colors.surface}
      header={<AuthHeaderBar tx="SETPASSWORD" />}
      busy={registering || signingIn}
      footer={<Button preset="navy" tx="NextButton" disabled={!ready} onPress={next} />}
    >
      <SectionTitle tx="EnterYourpassword" />
      <EmailField
        icon="mail"
        placeholder={translate('EnterEmail')}
        value={email}
        onChangeText={setEmail}
        error={wrong.email ? translate('InvalidEmail') : undefined}
        autoComplete="username"
        next={first}
      />
      <NewPasswordFields
        title={translate('setPassword')}
        placeholders={['EnterPassword', 'ConfrimPassword']}
        password={password}
        onPassword={setPassword}
        repeated={repeated}
        onRepeated={setRepeated}
        mismatch={wrong.repeated}
        first={first}
        onSubmit={() => ready && next()}
      />
    </Screen>
  );
}
