import { useState } from 'react';

import { Button } from '#/components/Button';
import { CodeField } from '#/components/fields/CodeField';
import { PasswordField, TextField } from '#/components/fields/TextField';
import { LoginTitleHeader } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { useRouter } from '#/hooks/navigation';
import { asClock, useCountdown } from '#/hooks/useCountdown';
import { CodeScreen } from '../CodeScreen';

/** Sketches of a sign-up by e-mail. Nothing is sent from them. */

const sample = 'a*****h@example.com';

export function SetProfileDetail() {
  const [text, setText] = useState('');
  const field = { value: text, onChangeText: (typed: string) => setText(typed.trim()) };
  return (
    <Screen
      header={<LoginTitleHeader title="Set Profile Detail" />}
      footer={<Button text="Next" />}
    >
      <TextField placeholder="Name" {...field} />
      <PasswordField placeholder="Email Address" {...field} />
      <Button preset="plain" text="Fill in later" />
    </Screen>
  );
}

export const EmailVerificationNotice = () => (
  <Screen header={<LoginTitleHeader title="Email Verification" />}>
    <Text preset="title">OTP Sent!</Text>
    <Text>{`We've sent a verification email to ${sample}`}</Text>
    <Text>Please view the email to reset your password.</Text>
    <Button preset="plain" text="Request OTP" />
  </Screen>
);

export function EmailOtpVerification() {
  const router = useRouter();
  const [code, setCode] = useState('');
  const [left] = useCountdown(60);
  return (
    <CodeScreen
      dark
      title="Verification"
      heading={{ words: '6-digit verification' }}
      text="Please enter the 6 digit verification code that has been sent to"
      target={sample}
      field={<CodeField tone="dark" length={6} label="Code" value={code} onChange={setCode} />}
      footer={<Button text="Next" />}
    >
      <Text center>{asClock(left)}</Text>
      <Button preset="plain" text="Resend Code" />
      <Button
        preset="plain"
        text="Use password"
        onPress={() => router.open('SuperAppLoginPasswordScreen', {})}
      />
    </CodeScreen>
  );
}
