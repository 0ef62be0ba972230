import { useState } from 'react';
import { Keyboard } from 'react-native';

import { authApi } from '#/api/authApi';
import { Button } from '#/components/Button';
import { PhoneField } from '#/components/fields/PhoneField';
import { PasswordField } from '#/components/fields/TextField';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useBackKey } from '#/hooks/useBackKey';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { Wording } from '#/i18n/types';
import { granted, Refusal, refuse } from '#/utils/answers';
import { hashOf } from '#/utils/hashOf';
import { hasCode } from '#/utils/values';

interface Params {
  /** Set to ask for the code that confirms a new e-mail address, instead of a number. */
  verifyEmail: unknown;
  /** Set when the user can't leave the screen without a number. */
  fromDashboard: unknown;
}

const refusals: Record<number, Wording> = {
  7096: { words: 'Please enter a registered TARVO mobile number' },
  7028: { words: 'OTP Send Failed' },
  6107: 'OtpLimitExceeded',
  7060: { words: 'Mobile number already in use' },
  7097: {
    words:
      'This Number Belongs to another User, in the case of dispute please contact our support team',
  },
  7100: {
    words:
      'Sorry! The number you have entered is not a registered TARVO Mobile Number. If you would like to continue, please ensure that the number entered is a registered TARVO Mobile Number',
  },
};

/** Asks for the account's new mobile number. */
export function NewNumber() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const { verifyEmail, fromDashboard } = useParams<Params>();
  const [typed, setTyped] = useState('');

  useBackKey(() => router.open('AddNewNumber'), !!fromDashboard);

  const [sendCode, sending] = useTask(async () => {
    const answer = await authApi.editNewNumber({ newMSISDN: typed });
    refuse(answer.message, refusals);
    if (!hasCode(answer.message, 7061)) throw new Refusal('Please enter a valid mobile number');
    router.open('newNumberVerification', { token: hashOf(answer), number: typed });
  });
  const [confirmEmail] = useTask(async () => {
    granted(await authApi.verifyChangeEmail({ code: typed.trim() }), 7065);
    void succeed({ words: 'EMAIL Changed' }, 'Continue').then(() => router.open('AccountSetting'));
  });

  const next = () => {
    Keyboard.dismiss();
    void (verifyEmail ? confirmEmail() : sendCode());
  };

  return (
    <Screen
      background={colors.surface}
      header={
        <AuthHeaderBar
          title={verifyEmail ? '' : 'Change Your Mobile Number'}
          back={fromDashboard ? () => {} : undefined}
        />
      }
      busy={sending}
      footer={<Button preset="navy" text="Next" disabled={!typed} onPress={next} />}
    >
      {verifyEmail ? (
        <>
          <Text color={colors.inkSoft}>Please enter your email verification code</Text>
          <PasswordField placeholder="Enter code" value={typed} onChangeText={setTyped} />
        </>
      ) : (
        <>
          <Text preset="display">{'Enter your new \nmobile number'}</Text>
          <PhoneField
            icon="phone"
            placeholder={translate('MobileNum')}
            value={typed}
            onChangeText={setTyped}
            onSubmitEditing={() => typed && next()}
          />
        </>
      )}
    </Screen>
  );
}
