import { useState } from 'react';

import { Button } from '#/components/Button';
import { PhoneField } from '#/components/fields/PhoneField';
import { PasswordField, TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/store';
import { useCountdown } from '#/hooks/useCountdown';
import { useText } from '#/hooks/useText';
import { loginRequest, requestTacRequest, resetPasswordRequest } from '#/store/actions';
import { isValidEmailAddress } from '#/utils/email';

/** The sign-in of the first generation: a TAC to a number, or e-mail address and password. */
export function EarlierSignIn() {
  const router = useRouter();
  const translate = useText();
  const dispatch = useAppDispatch();
  const busy = useAppSelector((state) => state.common.isLoading);
  const [byEmail, setByEmail] = useState(false);
  const [msisdn, setMsisdn] = useState('');
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [invalid, setInvalid] = useState(false);
  const [left, startCountdown] = useCountdown();

  const withAddress = (run: () => void) => () => {
    setInvalid(!isValidEmailAddress(email));
    if (isValidEmailAddress(email)) run();
  };
  const signIn = byEmail
    ? withAddress(() => dispatch(loginRequest({ email, password })))
    : () => dispatch(requestTacRequest({ msisdn, redirect: true, type: 'LOGIN_MOBILE' }));
  const resetPassword = withAddress(() => {
    startCountdown(60);
    dispatch(resetPasswordRequest({ email }));
  });
  const switchMode = () => {
    setByEmail(!byEmail);
    [setMsisdn, setEmail, setPassword].forEach((clear) => clear(''));
    setInvalid(false);
  };

  return (
    <Screen header={<Header tx="Login" />} background={colors.surface} busy={busy}>
      {byEmail ? (
        <>
          <TextField
            icon="mail"
            placeholder={translate('EmailAddress')}
            value={email}
            onChangeText={(text) => setEmail(text.trim())}
            error={invalid ? translate('InvalidEmailAddress') : undefined}
            inputMode="email"
            autoCapitalize="none"
          />
          <PasswordField
            icon="lock"
            placeholder={translate('Password')}
            value={password}
            onChangeText={setPassword}
          />
        </>
      ) : (
        <PhoneField
          icon="phone"
          placeholder={translate('TARVOMobileNumber')}
          value={msisdn}
          onChangeText={setMsisdn}
        />
      )}
      <Button
        tx="Login"
        disabled={byEmail ? !email || !password : !msisdn}
        onPress={() => void signIn()}
      />
      <Button preset="secondary" tx={byEmail ? 'LoginMobile' : 'LoginEmail'} onPress={switchMode} />
      {byEmail && (
        <Button
          preset="plain"
          text={left > 0 ? translate('Resend60') : `${translate('ForgotPassword')}?`}
          disabled={left > 0}
          onPress={resetPassword}
        />
      )}
      <Button
        preset="plain"
        text={['HaventReg', 'SignUp', 'now'].map((key) => translate(key)).join(' ')}
        onPress={() => router.open('RegistrationSelfcare')}
      />
      <Button
        preset="plain"
        tx="receivedNewSimCard"
        onPress={() => router.open('EKYCSimManagement')}
      />
      <Button preset="plain" tx="languages" onPress={() => router.open('Language')} />
    </Screen>
  );
}
