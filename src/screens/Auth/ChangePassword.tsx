import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { authApi } from '#/api/authApi';
import { once } from '#/api/once';
import { Button } from '#/components/Button';
import { PasswordField } from '#/components/fields/TextField';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { colors } from '#/components/theme';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { logoutRequest } from '#/store/actions';
import { answered, granted, Refusal, refuse } from '#/utils/answers';
import { paymentsEnded } from '#/utils/onePayment';
import { NewPasswordFields } from './NewPasswordFields';

/** Changes the account's password. The user then signs in again with the new one. */
export function ChangePassword() {
  const translate = useText();
  const succeed = useSuccess();
  const dispatch = useAppDispatch();
  const signingOut = useStoreBusy();
  const [current, setCurrent] = useState('');
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const [mismatch, setMismatch] = useState(false);
  const first = useRef<TextInput>(null);

  const [change, changing] = useTask(async () => {
    const request = { oldPassword: current, newPassword: password };
    const answer = await answered(once(authApi.resetUserPassword, request));
    refuse(answer.message, {
      7013: 'OLDPASSWORDINCORRECT',
      7044: 'BOTHPASSWORDSSAME',
      7032: 'MaxLimit',
    });
    if (answer.errors?.[0]?.msg) throw new Refusal(translate('PasswordMustContain'));
    granted(answer, 7037);
    void succeed('USERUPDATED', 'Continue')
      .then(paymentsEnded)
      .then(() => dispatch(logoutRequest()));
  });

  const ready = !!current && !!password && !!repeated;
  const submit = () => {
    Keyboard.dismiss();
    setMismatch(password !== repeated);
    if (password === repeated) void change();
  };

  return (
    <Screen
      background={colors.surface}
      header={<AuthHeaderBar tx="ResetPassword" />}
      busy={changing || signingOut}
      footer={<Button preset="navy" tx="Reset" disabled={!ready} onPress={submit} />}
    >
      <SectionTitle tx="EnterPasswordEmail" />
      <PasswordField
        icon="lock"
        placeholder={translate('CurrentPassword')}
        value={current}
        onChangeText={setCurrent}
        next={first}
        autoComplete="current-password"
      />
      <NewPasswordFields
        title="Enter your new password"
        placeholders={['NewPassword', 'CurrentConfirmPassword']}
        password={password}
        onPassword={setPassword}
        repeated={repeated}
        onRepeated={(text) => {
          setRepeated(text);
          setMismatch(false);
        }}
        mismatch={mismatch}
        first={first}
        onSubmit={() => ready && submit()}
      />
    </Screen>
  );
}
