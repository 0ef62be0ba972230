import { useState } from 'react';

import { type AppUpdate, type EarlierUpdate, sessionApi } from '#/api/sessionApi';
import { Button } from '#/components/Button';
import { PhoneField } from '#/components/fields/PhoneField';
import { PasswordField, TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useDevice } from '#/hooks/useDevice';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useText } from '#/hooks/useText';
import { loginRequest, requestTacRequest } from '#/store/actions';
import { isValidEmailAddress } from '#/utils/email';
import { parseMsisdn } from '#/utils/parseMsisdn';
import { hasCode } from '#/utils/values';
import { closingWarning } from '../../Start/EarlierStart';
import { UpdateDialog } from '../../Start/UpdateDialog';
import { ResetDialog } from './ResetDialog';

/** The earlier version service has other field names. */
const asUpdate = (latest?: EarlierUpdate): AppUpdate | undefined =>
  latest && {
    android: 1,
    ios: 1,
    changeLog: latest.change_log,
    forceUpdate: latest.force_update,
    androidDownlink: latest.android_download_link,
    iosDownlink: latest.ios_download_link,
  };

/** The sign-in of the first generation: a TAC to a number, or e-mail address and password. */
export function EarlierSignIn() {
  const router = useRouter();
  const translate = useText();
  const dispatch = useAppDispatch();
  const { appVersion, osType } = useDevice();
  const busy = useAppSelector((state) => state.common.isLoading);
  const locale = useAppSelector((state) => state.root.locale);
  const [byEmail, setByEmail] = useState(false);
  const [msisdn, setMsisdn] = useState('');
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [invalid, setInvalid] = useState(false);
  const [resetting, setResetting] = useState(false);
  const [update, setUpdate] = useState<AppUpdate>();

  useOnOpen(() => {
    sessionApi.getVersionInfo({ version: appVersion, platform: osType }).then(
      ({ code, data }) => hasCode(code, 1004, 1005) && setUpdate(asUpdate(data?.latest_version)),
      () => {},
    );
  });

  const withAddress = (run: () => void) => () => {
    setInvalid(!isValidEmailAddress(email));
    if (isValidEmailAddress(email)) run();
  };
  const signIn = byEmail
    ? withAddress(() => dispatch(loginRequest({ email, password })))
    : () =>
        dispatch(
          requestTacRequest({ msisdn: parseMsisdn(msisdn), redirect: true, type: 'LOGIN_MOBILE' }),
        );
  const switchMode = () => {
    setByEmail(!byEmail);
    [setMsisdn, setEmail, setPassword].forEach((clear) => clear(''));
    setInvalid(false);
  };

  return (
    <Screen
      header={<Header tx="Login" />}
      background={colors.surface}
      busy={busy}
      alerts={{ warning: closingWarning(translate('OK')) }}
    >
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
          text={`${translate('ForgotPassword')}?`}
          onPress={() => setResetting(true)}
        />
      )}
      <Button
        preset="plain"
        text={(['HaventReg', 'SignUp', 'now'] as const).map((key) => translate(key)).join(' ')}
        onPress={() => router.open('RegistrationSelfcare')}
      />
      <Button
        preset="plain"
        tx="receivedNewSimCard"
        onPress={() => router.open('EKYCSimManagement')}
      />
      <Button
        preset="plain"
        icon="globe"
        text={locale.toUpperCase()}
        aria-label={`${translate('languages')}: ${locale.toUpperCase()}`}
        onPress={() => router.open('Language')}
      />
      <ResetDialog open={resetting} onClose={() => setResetting(false)} />
      <UpdateDialog update={update} onLater={() => setUpdate(undefined)} />
    </Screen>
  );
}
