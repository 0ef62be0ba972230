import { useState } from 'react';
import { Keyboard } from 'react-native';

import { authApi } from '#/api/authApi';
import { Button } from '#/components/Button';
import { PasswordField } from '#/components/fields/TextField';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useAsk } from '#/hooks/useAsk';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { mainNumber } from '#/store/selectors';
import { granted, Refusal, refuse } from '#/utils/answers';
import { codeText } from '#/utils/messages';
import { hasCode } from '#/utils/values';

interface Params {
  /** Set to change the number. Otherwise the e-mail address is changed. */
  editNumber: unknown;
  /** Set when "back" must open the account settings. */
  from: unknown;
}

/** Asks for the password before the account's number or e-mail address is changed. */
export function IdentityPassword() {
  const router = useRouter();
  const translate = useText();
  const ask = useAsk();
  const { editNumber, from } = useParams<Params>();
  const number = useAppSelector(mainNumber);
  const [password, setPassword] = useState('');

  const [sendCode, sending] = useTask(async () => {
    const answer = await authApi.editNumber();
    refuse(answer.message, { 6107: 'OtpLimitExceeded', 7026: 'MSISDNNo' });
    const { token } = granted(answer, 7031);
    const sent = editNumber ? { token, number } : { hash: token, checkNumber: true };
    router.open('editNumberVerification', sent);
  });

  const offerCode = async () => {
    const pressed = await ask({
      kind: 'warning',
      text: 'CHANGE password required. Click continue for verify using OTP.',
      buttons: [translate('Continue')],
    });
    if (pressed === 0) void sendCode();
  };

  const [check, checking] = useTask(async () => {
    const answer = await authApi.verifyPassword({ password });
    const { message } = answer;
    refuse(message, { 5002: 'PASSWORDINCORRECT', 7083: 'PASSWORDINCORRECT', 7032: 'MaxLimit' });
    if (hasCode(message, 7084)) router.open(editNumber ? 'AddNewNumber' : 'ChangeEmailAddress');
    else if (hasCode(message, 7101)) void offerCode();
    else {
      // The second error of the list has the words for the user.
      const reason = answer.errors?.[1]?.msg;
      if (reason) throw new Refusal(codeText(reason));
      granted(answer, 7084);
    }
  });

  const submit = () => {
    Keyboard.dismiss();
    void check();
  };

  return (
    <Screen
      background={colors.surface}
      header={
        <AuthHeaderBar
          tx="PasswordVerification"
          back={from ? () => router.open('AccountSetting') : undefined}
        />
      }
      busy={checking || sending}
      footer={<Button preset="navy" tx="NextButton" disabled={!password} onPress={submit} />}
    >
      <Text
        tx={editNumber ? 'PasswordForNUmber' : 'PasswordForVerification'}
        color={colors.inkSoft}
      />
      <PasswordField
        icon="lock"
        placeholder={translate('Password')}
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={() => password && submit()}
        autoComplete="current-password"
      />
      {!editNumber && (
        <Button
          preset="plain"
          small
          text="Verify with mobile number instead?"
          onPress={() => void sendCode()}
        />
      )}
    </Screen>
  );
}
