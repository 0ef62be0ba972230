import { useState } from 'react';
import { Keyboard } from 'react-native';

import { authApi } from '#/api/authApi';
import { Button } from '#/components/Button';
import { PasswordField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { Text } from '#/components/Text';
import { useAppDispatch, useAppSelector } from '#/hooks/store';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { logoutRequest } from '#/store/actions';
import { granted, Refusal, refuse } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { NewPasswordFields } from './NewPasswordFields';
import { useRepeatable } from './useRepeatable';

/** Changes the account's password; the person then signs in again with the new one. */
export function ChangePassword() {
  const translate = useText();
  const succeed = useSuccess();
  const dispatch = useAppDispatch();
  const signingOut = useAppSelector((state) => state.common.isLoading);
  const [current, setCurrent] = useState('');
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const [mismatch, setMismatch] = useState(false);

  const repeatable = useRepeatable();

  const done = () => void succeed('USERUPDATED', 'Continue').then(() => dispatch(logoutRequest()));

  const [change, changing] = useTask(async () => {
    const { answer, again } = await repeatable(password, () =>
      authApi.resetUserPassword({ oldPassword: current, newPassword: password }),
    );
    const { message, errors } = answer;
    // The old password no longer counts: perhaps the new one does, and only the answer was lost.
    if (again && hasCode(message, 7013)) {
      const known = await authApi.verifyPassword({ password });
      if (hasCode(known.message, 7084)) return done();
    }
    refuse(message, {
      7013: 'OLDPASSWORDINCORRECT',
      7044: 'BOTHPASSWORDSSAME',
      7032: 'MaxLimit',
    });
    if (errors?.[0]?.msg) throw new Refusal(translate('PasswordMustContain'));
    granted(answer, 7037);
    done();
  });

  const submit = () => {
    Keyboard.dismiss();
    setMismatch(password !== repeated);
    if (password === repeated) void change();
  };

  return (
    <Screen
      background={colors.surface}
      header={<Header tx="ResetPassword" />}
      busy={changing || signingOut}
      footer={<Button tx="Reset" disabled={!current || !password || !repeated} onPress={submit} />}
    >
      <Text tx="EnterPasswordEmail" preset="heading" />
      <PasswordField
        icon="lock"
        placeholder={translate('CurrentPassword')}
        value={current}
        onChangeText={setCurrent}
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
      />
    </Screen>
  );
}
