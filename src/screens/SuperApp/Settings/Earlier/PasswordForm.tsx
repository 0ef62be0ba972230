/*
 * Checks three password fields on the phone and sends the change through the store only when none
 * is wrong. The typed values and the list of wrong fields are local state, and one table drives
 * the fields, their texts and their warnings. After the request, the user either goes back or is
 * signed out, depending on the status in the session.
 */
import { useState } from 'react';

import { Button } from '#/components/Button';
import { PasswordField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useStoreRequest } from '#/hooks/useStoreRequest';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { changePasswordRequest } from '#/store/actions';
import { paymentsEnded } from '#/utils/onePayment';
import { isStrongPassword } from '#/utils/password';
import { useEarlierSignOut } from './useEarlierSignOut';

type Field = 'current' | 'next' | 'repeated';

/**
 * The rows appear in this order. The first item is also the key into the typed values and the list
 * of wrong fields, so it must match a Field.
 */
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
  const send = useStoreRequest();
  // Without the parameter, going back is allowed. With false, the header gets no back button and a
  // button to log out appears instead.
  const { goBack = true } = useParams<{ goBack: boolean }>();
  const session = useAppSelector((state) => state.auth.login);
  const access_token = useAppSelector((state) => state.auth.token?.accessToken);
  const changing = useStoreBusy();
  // A temporary password kept in the session is filled in, so the user need not type it again.
  const [typed, setTyped] = useState({
    current: session?.tempPassword ?? '',
    next: '',
    repeated: '',
  });
  // Changes only on submit, so a warning stays while the user corrects the field.
  const [wrong, setWrong] = useState<Field[]>([]);
  const [signOut, signingOut] = useEarlierSignOut();

  // A missing session has no status 1 either, so it also ends in the sign-out, which waits for
  // paymentsEnded to resolve.
  const leave = () =>
    session?.user.status === 1 ? router.back() : void paymentsEnded().then(signOut);

  const submit = () => {
    const { current, next, repeated } = typed;
    const found: Field[] = [];
    if (!current) found.push('current');
    if (!isStrongPassword(next)) found.push('next');
    // The test for an empty value matters when both new fields are empty: they are equal, yet the
    // repeated one is still marked.
    if (!repeated || repeated !== next) found.push('repeated');
    // Set before the early return, and also when the list is empty, so that warnings from the last
    // attempt disappear.
    setWrong(found);
    if (found.length) return;
    const change = { access_token, old_password: current, new_password: next };
    send(changePasswordRequest(change), leave);
  };

  return (
    <Screen
      header={<Header tx="ChangePassword" band="none" back={goBack ? undefined : false} />}
      busy={changing || signingOut}
      alerts={{ successButton: 'Continue' }}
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
