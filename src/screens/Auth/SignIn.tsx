/*
 * Takes one text and decides by its form how the sign-in goes on. Text that reads as a number is
 * sent to the service, whose answer leads to the code screen, to the offer of a password renewal
 * or to a refusal. Other text must be a valid e-mail address and leads to the password screen
 * without a request. The return markers of the caller are passed to whichever step comes next, and
 * they also decide where the close button leads.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { authApi, type OtpAnswer } from '#/api/authApi';
import { device } from '#/api/device';
import { sessionApi } from '#/api/sessionApi';
import { Button, Touchable } from '#/components/Button';
import { TextField } from '#/components/fields/TextField';
import { LoginHeder } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useAsk } from '#/hooks/useAsk';
import { useBackKey } from '#/hooks/useBackKey';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { GeometricGround, Logo } from '#/images/Brand';
import { isSignedIn } from '#/store/selectors';
import { upgradeNotice } from '#/store/session';
import { granted, refuse } from '#/utils/answers';
import { isValidEmailAddress } from '#/utils/email';
import { toOperatorForm } from '#/utils/toOperatorForm';
import { hasCode } from '#/utils/values';
import { type CallerMarkers, closeTarget, stepMarkers } from './returnMarkers';
import { SocialButtons } from './SocialButtons';
import { renewal, usePasswordRenewal } from './usePasswordRenewal';

/** A number may be written as "+60 12-345 6789". */
const isNumber = (text: string) => /^\d*$/.test(text.replace(/[\s()-]|^\+/g, ''));

/** The first step of every sign-in. A mobile number leads to a one-time code, an e-mail address to a password. */
export function SignIn() {
  const router = useRouter();
  const translate = useText();
  const ask = useAsk();
  const { appVersion, osType } = device;
  const markers = useParams<CallerMarkers>();
  const signingIn = useStoreBusy();
  const [name, setName] = useState('');
  // Set by `logIn` when the text is neither a number nor a valid address. Typing doesn't set it,
  // so the user sees no error halfway through an address.
  const [invalid, setInvalid] = useState(false);
  const [renewPassword, renewing] = usePasswordRenewal();

  useBackKey(() => router.open('SuperMain'));
  // A signed-in user must sign out before another user signs in: that clears the first user's data from the screens.
  const signedIn = useAppSelector(isSignedIn);
  // The version request goes out even when a signed-in user is led away. Nothing here uses its
  // answer, and a failure is swallowed so that it can't disturb the sign-in.
  useOnFocus(() => {
    if (signedIn) router.open('SuperMain');
    sessionApi.getVersionInfo({ version: appVersion, platform: osType }).catch(() => {});
  });

  // Explains why a new password is needed and waits for the user's choice. `ask` resolves to the
  // position of the pressed button, so the order of `buttons` matters: 0 is OK, and any other
  // result leaves everything as it is.
  const offerRenewal = async (email: string) => {
    const pressed = await ask({
      kind: 'newPassword',
      title: renewal.title,
      text: `${upgradeNotice}\n\n${renewal.text}`,
      buttons: [translate('OK'), translate('Cancel')],
    });
    if (pressed === 0) void renewPassword(email);
  };

  const [sendCode, sending] = useTask(async () => {
    // The converted number is also what the code screen receives, so a code requested again there
    // goes to the same number as this one.
    const number = toOperatorForm(name);
    const answer = (await authApi.login({
      MSISDN: number,
      call: true,
      redirect: true,
      type: 'LOGIN_MOBILE',
      without_login: true,
      OSType: osType,
      registrationType: 1,
    })) as OtpAnswer;
    const { message, token, user } = answer;

    // These three codes have texts of their own, so they are dealt with before the general check
    // at the end. That last `granted` is reached when 7031 has already been ruled out, so it
    // serves to turn down the answers that no branch above has handled.
    refuse(message, { 7000: 'User', 7039: 'WRONGOTP', 6107: 'OtpLimitExceeded' });
    if (hasCode(message, 7031)) {
      // `token` is the hash of the code just sent. `OtpScreen` sends it back together with the
      // typed digits.
      router.open('SuperAppOTP', { token, number, ...stepMarkers(markers) });
    } else if (hasCode(message, 7101)) {
      // The user typed a number, so the address for the renewal has to come from the answer.
      // Without one, an empty string is passed.
      void offerRenewal(user?.email ?? '');
    } else granted(answer, 7031);
  });

  // Cleans the text on each change. "012-345 6789" becomes "012-3456789" and isn't cut, as the
  // hyphen keeps it from being all digits. Sixteen digits in a row are cut to the first 14.
  const type = (text: string) => {
    // Hyphens stay: the number may become an address, such as 2012-ali@example.com.
    const typed = text.replace(/\s/g, '');
    // Only a number is shortened: an e-mail address can be longer.
    setName(/^\d+$/.test(typed) ? typed.slice(0, 14) : typed);
    // An empty field reads as a number too, so clearing the text removes the error. While an
    // address is being corrected, the error stays until the next `logIn`.
    if (isNumber(typed)) setInvalid(false);
  };

  const logIn = () => {
    Keyboard.dismiss();
    // An empty text would pass this test and request a code. The button and the submit key both
    // require a name before they call `logIn`.
    if (isNumber(name)) return void sendCode();
    const valid = isValidEmailAddress(name);
    // Set for both outcomes, so that a corrected address also clears the earlier error.
    setInvalid(!valid);
    if (valid) {
      router.open('SuperAppLoginPasswordScreen', { email: name, ...stepMarkers(markers) });
    }
  };

  return (
    <Screen padded={false} background={colors.surface} busy={sending || renewing || signingIn}>
      <View style={styles.hero}>
        <GeometricGround />
        <View style={styles.close}>
          <LoginHeder ink={colors.onNavy} back={() => router.replace(closeTarget(markers))} />
        </View>
        <View>
          <Logo size={64} />
        </View>
        <Text preset="title" color={colors.onNavy} role="heading" center>
          TARVO KESTREL
        </Text>
      </View>

      <View style={styles.form}>
        <TextField
          icon={isNumber(name) ? 'phone' : 'mail'}
          placeholder={translate('MobileNumEmail')}
          value={name}
          onChangeText={type}
          onSubmitEditing={() => name && logIn()}
          error={invalid ? translate('EnterValidEmail') : undefined}
          maxLength={254}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="username"
          returnKeyType="next"
        />
        <View style={styles.buttons}>
          <Button preset="navy" tx="Login" disabled={!name} onPress={logIn} style={styles.half} />
          <Button
            tx="SignUp"
            preset="secondary"
            onPress={() => router.open('SignUpSuperApp', {})}
            style={styles.half}
          />
        </View>
        <Touchable onPress={() => router.open('EKYCSimManagement')} style={styles.sim}>
          <Icon name="sim" color={colors.accent} />
          <Text tx="receivedNewSimCard" preset="strong" style={styles.grow} />
          <Icon name="chevronRight" size={18} color={colors.inkFaint} />
        </Touchable>
        <SocialButtons />
      </View>

      <Text preset="small" style={styles.version}>
        v {appVersion}
      </Text>
    </Screen>
  );
}

/**
 * The negative top margin of `form` pulls the sheet with its round corners over the lower edge of
 * `hero`. The bottom padding of `hero` is twice that overlap, which keeps the logo and the name
 * clear of the sheet. Change the two together.
 */
const styles = StyleSheet.create({
  hero: {
    minHeight: 240,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    paddingBottom: space.xxl * 2,
    overflow: 'hidden',
  },
  close: { alignSelf: 'stretch' },
  form: {
    marginTop: -space.xxl,
    padding: space.xl,
    gap: space.l,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: colors.surface,
  },
  buttons: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
  sim: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    borderRadius: radius.m,
    backgroundColor: colors.page,
  },
  grow: { flex: 1 },
  version: { marginTop: 'auto', paddingHorizontal: space.xl },
});
