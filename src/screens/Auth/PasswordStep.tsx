/*
 * Signs the user in with the address from the previous step and a password typed here. `signIn`
 * dispatches the request and doesn't wait for a result: progress comes back through
 * `useStoreBusy`, and a warning is met with the dialog built here, which can start a password
 * renewal. The return markers from the route go along with the request.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { device } from '#/api/device';
import { Button } from '#/components/Button';
import { SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { PasswordField, TextField } from '#/components/fields/TextField';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useBackKey } from '#/hooks/useBackKey';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useText } from '#/hooks/useText';
import { loginRequest, unsetWarning } from '#/store/actions';
import { signInMarkers, type StepMarkers } from './returnMarkers';
import { SocialButtons } from './SocialButtons';
import { renewal, usePasswordRenewal } from './usePasswordRenewal';

interface Params extends StepMarkers {
  email: string;
}

/** The second step of a sign-in by e-mail address. */
export function PasswordStep() {
  const router = useRouter();
  const translate = useText();
  const dispatch = useAppDispatch();
  const { osType } = device;
  // A missing address becomes an empty string, so that `trim` below has a string to work on. The
  // remaining parameters are the markers.
  const { email = '', ...markers } = useParams<Params>();
  const signingIn = useStoreBusy();
  const [password, setPassword] = useState('');
  const [renewPassword, renewing] = usePasswordRenewal();

  useBackKey(() => router.open('SuperMain'));

  // Both callers make sure that there is a password: the button is disabled without one, and the
  // keyboard's submit key does nothing.
  const signIn = () => {
    Keyboard.dismiss();
    dispatch(
      loginRequest({
        email: email.trim(),
        password,
        OSType: osType,
        registrationType: 1,
        ...signInMarkers(markers),
      }),
    );
  };

  // Shown when the account needs a new password before the user can sign in.
  const warning = {
    ...renewal,
    status: SimpleAlertStatus.newPassword,
    buttonsYesNo: [{ title: translate('OK') }, { title: translate('Cancel') }],
    // The warning is taken out of the store first, then the renewal starts for the same trimmed
    // address that `signIn` sends. `renewing` keeps the screen busy meanwhile.
    yesAction: () => {
      dispatch(unsetWarning());
      void renewPassword(email.trim());
    },
    // Cancel just clears the warning. The typed password stays in its field.
    noAction: () => dispatch(unsetWarning()),
  };

  return (
    <Screen
      background={colors.surface}
      header={<AuthHeaderBar tx="Loginwithpassword" />}
      busy={signingIn || renewing}
      alerts={{ warning }}
    >
      <TextField
        icon="mail"
        aria-label={translate('EmailAddress')}
        value={email}
        readOnly
        autoComplete="username"
      />
      <PasswordField
        icon="lock"
        placeholder={translate('Password')}
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={() => password && signIn()}
        autoComplete="current-password"
        returnKeyType="go"
      />
      <Button
        tx="ForgetPassword"
        preset="plain"
        small
        style={styles.forgot}
        onPress={() => router.open('ForgotPassword', { email })}
      />
      <Button preset="navy" tx="NextButton" disabled={!password} onPress={signIn} />
      <SocialButtons />
    </Screen>
  );
}

const styles = StyleSheet.create({ forgot: { alignSelf: 'flex-end' } });
