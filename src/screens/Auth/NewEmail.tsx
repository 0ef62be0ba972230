import { useState } from 'react';
import { Keyboard } from 'react-native';

import { Button } from '#/components/Button';
import { EmailField } from '#/components/fields/TextField';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { isValidEmailAddress } from '#/utils/email';
import { requestEmailCode } from './requestEmailCode';

/** Asks for the account's new e-mail address. */
export function NewEmail() {
  const router = useRouter();
  const translate = useText();
  const [email, setEmail] = useState('');
  const [invalid, setInvalid] = useState(false);

  const [sendCode, sending] = useTask(async () => {
    const emailtoken = await requestEmailCode(email);
    router.open('newNumberVerification', { email, emailtoken });
  });

  const next = () => {
    Keyboard.dismiss();
    setInvalid(!isValidEmailAddress(email));
    if (isValidEmailAddress(email)) void sendCode();
  };

  return (
    <Screen
      background={colors.surface}
      header={<AuthHeaderBar title="Change Your Email Address" />}
      busy={sending}
      footer={<Button preset="navy" tx="NextButton" disabled={!email} onPress={next} />}
    >
      <Text preset="display">{'Enter your new \nemail address'}</Text>
      <EmailField
        icon="mail"
        placeholder={translate('EnterEmail')}
        value={email}
        onChangeText={(text) => setEmail(text.trim())}
        onSubmitEditing={() => email && next()}
        error={invalid ? translate('InvalidEmail') : undefined}
      />
    </Screen>
  );
}
