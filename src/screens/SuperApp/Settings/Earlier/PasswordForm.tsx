import { useState } from 'react';

import { authApi } from '#/api/authApi';
import { Button } from '#/components/Button';
import { PasswordField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { granted, refuse } from '#/utils/answers';
import { isStrongPassword } from '#/utils/password';
import { useEarlierSignOut } from './useEarlierSignOut';

type Field = 'current' | 'next' | 'repeated';

const fields: [Field, tx: TextKey, placeholder: TextKey, warning: TextKey][] = [
  [
    'current',
    'ChangeCurrentTemporaryPassword',
    'EnterCurrentTemporaryPassword',
    'CurrentPasswordRequired',
  ],
  ['next', 'NewPassword', 'EnterNewPassword', 'PasswordGuide'],
  ['repeated', 'ConfirmNewPassword', 'EnterNewPasswordAgain', 'Passwordnotmatching'],
];

/** Changes the password. If it is a temporary one, the user can't go back without a new one. */
export function PasswordForm() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const { goBack = true } = useParams<{ goBack: boolean }>();
  const session = useAppSelector((state) => state.auth.login);
  const [typed, setTyped] = useState({
    current: session?.tempPassword ?? '',
    next: '',
    repeated: '',
  });
  const [wrong, setWrong] = useState<Field[]>([]);
  const [signOut, signingOut] = useEarlierSignOut();

  const [change, changing] = useTask(async () => {
    const answer = await authApi.resetUserPassword({
      oldPassword: typed.current,
      newPassword: typed.next,
    });
    refuse(answer.message, { 7013: 'OLDPASSWORDINCORRECT', 7044: 'BOTHPASSWORDSSAME' });
    granted(answer, 7037);
    await succeed('USERUPDATED', 'Continue');
    if (session?.user.status === 1) router.back();
    else await signOut();
  });

  const submit = () => {
    const { current, next, repeated } = typed;
    const found: Field[] = [];
    if (!current) found.push('current');
    if (!isStrongPassword(next)) found.push('next');
    if (!repeated || repeated !== next) found.push('repeated');
    setWrong(found);
    if (!found.length) void change();
  };

  return (
    <Screen
      header={<Header tx="ChangePassword" band="none" back={goBack ? undefined : false} />}
      busy={changing || signingOut}
      footer={
        <>
          <Button tx="Submit" icon="arrowRight" onPress={submit} />
          {!goBack && <Button tx="LogOut" preset="danger" onPress={() => void signOut()} />}
        </>
      }
    >
      {fields.map(([field, tx, placeholder, warning]) => (
        <PasswordField
          key={field}
          tx={tx}
          placeholder={translate(placeholder)}
          value={typed[field]}
          onChangeText={(text) => setTyped({ ...typed, [field]: text })}
          error={wrong.includes(field) ? translate(warning) : undefined}
        />
      ))}
      <Text tx="ChangePasswordNotes" preset="small" />
    </Screen>
  );
}
