import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { authApi } from '#/api/authApi';
import { Button } from '#/components/Button';
import { TextField } from '#/components/fields/TextField';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { colors } from '#/components/theme';
import { useParams } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useDevice } from '#/hooks/useDevice';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { loginRequest } from '#/store/actions';
import { userWith } from '#/store/userWith';
import { Refusal, refuse } from '#/utils/answers';
import { isValidEmailAddress } from '#/utils/email';
import { codeText } from '#/utils/messages';
import { secretSender } from '#/utils/secretSender';
import { hasCode, sameNumber } from '#/utils/values';
import { NewPasswordFields } from './NewPasswordFields';

interface Params {
  MSISDNO: string;
  /** The hash of the code that proved the number. */
  hash: string;
}

interface Account {
  email: string;
  password: string;
}

/** The last step of the sign-up: an e-mail address and a password for the proven number. */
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
  const first = useRef<TextInput>(null);
  /** Whether the user has pressed "Next". From then on, each field shows its error while there is one. */
  const [tried, setTried] = useState(false);
  const wrongEmail = !isValidEmailAddress(email);
  const mismatch = repeated !== password;

  /** What did not open the account. It isn't tried twice: each try counts as a wrong password of its owner. */
  const [failed] = useState(() => new Set<string>());
  /** Whether a sign-in with this address and password opens the account of the proven number. */
  const opens = async (account: Account) => {
    const key = JSON.stringify(account);
    if (failed.has(key)) return false;
    const isOwn = sameNumber((await userWith(account))?.msisdn, MSISDNO);
    if (!isOwn) failed.add(key);
    return isOwn;
  };
  const [send] = useState(() => secretSender(opens, { words: 'Register success' }));

  const signIn = (account: Account) => void dispatch(loginRequest(account));

  const [register, registering] = useTask(async () => {
    const account = { email, password };
    const { answer, counting, told } = await send(
      account,
      () =>
        authApi.registerData({
          ...account,
          MSISDN: MSISDNO,
          OSType: osType,
          registrationType: 1,
          hash,
        }),
      ({ message }) => hasCode(message, 7007),
    );
    if (told) return void succeed(told, 'Continue').then(() => signIn(counting!));
    const { message, errors = [] } = answer;
    // An earlier try has created the account, and only the sign-in after it failed.
    if (hasCode(message, 7057) && (await opens(account))) return signIn(account);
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
    setTried(true);
    if (!wrongEmail && !mismatch) void register();
  };

  return (
    <Screen
      background={colors.surface}
      header={<AuthHeaderBar tx="SETPASSWORD" />}
      busy={registering || signingIn}
      footer={<Button tx="NextButton" disabled={!ready} onPress={next} />}
    >
      <SectionTitle tx="EnterYourpassword" />
      <TextField
        icon="mail"
        placeholder={translate('EnterEmail')}
        value={email}
        onChangeText={setEmail}
        error={tried && wrongEmail ? translate('InvalidEmail') : undefined}
        inputMode="email"
        autoCapitalize="none"
        autoCorrect={false}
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
        mismatch={tried && mismatch}
        first={first}
        onSubmit={() => ready && next()}
      />
    </Screen>
  );
}
