/*
 * Requests a sign-up code for a mobile number and opens the code screen with the returned token.
 * An answer without the success code becomes a `Refusal` whose text comes from `errorCodes` or,
 * for a code not listed there, from `codeText`.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { authApi } from '#/api/authApi';
import { Button } from '#/components/Button';
import { PhoneField } from '#/components/fields/PhoneField';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { Refusal } from '#/utils/answers';
import { codeText } from '#/utils/messages';
import { hasCode } from '#/utils/values';
import { SocialButtons } from './SocialButtons';

/** The texts for the result codes of a request for a sign-up code. */
export const errorCodes: Record<string, TextKey> = {
  7026: 'MSISDNNo',
  7028: 'OTPFailed',
  7029: 'MSISDNRequired',
  7030: 'OtpSaving',
  7031: 'MsgSent',
  7032: 'MaxLimit',
  7034: 'ErrorSendingOtp',
  7056: 'MSISDNALREADYEXISTS',
};

/** The first of three steps of the sign-up: the mobile number. */
export function SignUp() {
  const router = useRouter();
  const translate = useText();
  const signingIn = useStoreBusy();
  const [number, setNumber] = useState('');

  const [sendCode, sending] = useTask(async () => {
    // A request that fails altogether gets one fixed text, whatever the cause. The lookup below is
    // for requests that were answered.
    const { message, token, errors } = await authApi
      .sendRegisterOtp({ MSISDN: number })
      .catch(() => {
        throw new Refusal('Register failed');
      });
    // Must come before the lookup, because `errorCodes` has a text for 7031 as well and success
    // would be thrown as a refusal.
    if (hasCode(message, 7031)) {
      return router.open('SignUpOtp', { userToken: token, MSISDNO: number });
    }
    // The code is taken from `message` or else from the first entry in `errors`. With no message
    // and a first `msg` of 7029, the reason is "7029" and the user reads the text of
    // `MSISDNRequired`. With neither, the reason is empty and `codeText` supplies the words.
    const reason = String(message || errors?.[0]?.msg || '');
    throw new Refusal(errorCodes[reason] ? translate(errorCodes[reason]) : codeText(reason));
  });

  const next = () => {
    Keyboard.dismiss();
    void sendCode();
  };

  return (
    <Screen
      background={colors.surface}
      header={<AuthHeaderBar tx="SignUp" />}
      busy={sending || signingIn}
    >
      <PhoneField
        icon="phone"
        placeholder={translate('MobileNum')}
        value={number}
        onChangeText={setNumber}
        onSubmitEditing={() => number && next()}
      />
      <Button preset="navy" tx="NextButton" disabled={!number} onPress={next} />
      <SocialButtons />
    </Screen>
  );
}
