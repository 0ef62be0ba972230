import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { device } from '#/api/device';
import { type AppUpdate, sessionApi } from '#/api/sessionApi';
import { Button, Touchable } from '#/components/Button';
import { PhoneField } from '#/components/fields/PhoneField';
import { EmailField, PasswordField } from '#/components/fields/TextField';
import { DarkGround } from '#/components/frames/DarkGround';
import { Screen } from '#/components/frames/Screen';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useText } from '#/hooks/useText';
import { Logo } from '#/images/Brand';
import { loginRequest, requestTacRequest } from '#/store/actions';
import { isValidEmailAddress } from '#/utils/email';
import { parseMsisdn } from '#/utils/parseMsisdn';
import { hasCode } from '#/utils/values';
import { closingWarning } from '../../Start/EarlierStart';
import { asUpdate, UpdateDialog } from '../../Start/UpdateDialog';
import { ResetDialog } from './ResetDialog';

/** The sign-in of the first generation: a TAC to a number, or e-mail address and password. */
export function EarlierSignIn() {
  const router = useRouter();
  const translate = useText();
  const dispatch = useAppDispatch();
  const { appVersion, osType } = device;
  const busy = useStoreBusy();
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
    <Screen tone="bexa" busy={busy} alerts={{ warning: closingWarning(translate('OK')) }}>
      <DarkGround />
      <View style={styles.center}>
        <Logo size={70} />
      </View>
      {byEmail ? (
        <>
          <EmailField
            icon="mail"
            placeholder={translate('EmailAddress')}
            value={email}
            onChangeText={(text) => setEmail(text.trim())}
            error={invalid ? translate('InvalidEmailAddress') : undefined}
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
      <Touchable onPress={() => router.open('EKYCSimManagement')} style={styles.center}>
        <Text tx="receivedNewSimCard" />
        <Icon name="sim" size={50} color={colors.onNavy} />
      </Touchable>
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

const styles = StyleSheet.create({ center: { alignItems: 'center' } });
