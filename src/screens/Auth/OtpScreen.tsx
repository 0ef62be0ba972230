import { type ReactNode, useState } from 'react';
import { Keyboard } from 'react-native';

import { Button } from '#/components/Button';
import { CodeField } from '#/components/fields/CodeField';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { asClock, useCountdown } from '#/hooks/useCountdown';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { CodeScreen } from './CodeScreen';

interface Props {
  tx?: TextKey;
  heading?: TextKey;
  text: string;
  target?: string;
  back?: () => void;
  /** Stands for the code that the opener had sent. */
  hash?: string;
  /** Sends a code and resolves to the hash that stands for it. */
  send: (again: boolean) => Promise<string | undefined>;
  verify: (otp: string, hash?: string) => Promise<void> | void;
  /** Nobody has asked for the first code yet. */
  sendFirst?: boolean;
  /** Another code can be had before the time is up. */
  impatient?: boolean;
  busy?: boolean;
  /** Another way to prove who one is. */
  children?: ReactNode;
}

const wait = 120;

/** Takes a six-digit code that was sent to the person, and offers another one after two minutes. */
export function OtpScreen(props: Props) {
  const { send, verify, sendFirst = false, impatient, busy, children, ...frame } = props;
  const translate = useText();
  const [code, setCode] = useState('');
  const [hash, setHash] = useState(props.hash);
  const [left, startCountdown] = useCountdown(wait);
  const [check, checking] = useTask(async () => verify(code, hash), { onFailure: 'quiet' });
  const [request, requesting] = useTask(
    async (again: boolean) => {
      const next = await send(again);
      if (next) setHash(next);
    },
    // Nobody should wait two minutes for a code that was never sent.
    { onFailure: () => startCountdown(0) },
  );

  useOnOpen(() => {
    if (sendFirst) void request(false);
  });

  const resend = () => {
    Keyboard.dismiss();
    startCountdown(wait);
    void request(true);
  };

  return (
    <CodeScreen
      {...frame}
      tx={frame.tx ?? 'OTPVerification'}
      heading={frame.heading ?? 'OTPSent'}
      busy={busy || checking || (requesting && !sendFirst)}
      field={
        <>
          <Text preset="heading" color={colors.onNavySoft} center role="timer">
            {asClock(left)}
          </Text>
          <CodeField
            tone="dark"
            length={6}
            label={translate('OTPVerification')}
            value={code}
            onChange={setCode}
          />
        </>
      }
      footer={
        <Button
          tx="NextButton"
          disabled={!code}
          onPress={() => {
            Keyboard.dismiss();
            void check();
          }}
        />
      }
    >
      <Button tx="ResendCode" preset="plain" disabled={left > 0 && !impatient} onPress={resend} />
      {children}
    </CodeScreen>
  );
}
