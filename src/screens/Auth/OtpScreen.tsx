import { type ReactNode, useRef, useState } from 'react';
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
  /**
   * `again`: this very code has been checked before, and its answer was lost, or the person came back
   * from the next step. A service that no longer knows it has accepted it.
   */
  verify: (otp: string, hash: string | undefined, again: boolean) => Promise<void> | void;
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
  /** Nothing is said to be sent before it is. */
  const [sent, setSent] = useState(!sendFirst);
  const [left, startCountdown] = useCountdown(sendFirst ? 0 : wait);
  const checked = useRef(new Set<string>());
  const [check, checking] = useTask(async () => {
    const key = `${hash}:${code}`;
    const again = checked.current.has(key);
    checked.current.add(key);
    await verify(code, hash, again);
  });
  const [request, requesting] = useTask(async (again: boolean) => {
    const next = await send(again);
    if (next) setHash(next);
    setSent(true);
    startCountdown(wait);
  });

  useOnOpen(() => {
    if (sendFirst) void request(false);
  });

  const resend = () => {
    Keyboard.dismiss();
    void request(true);
  };

  return (
    <CodeScreen
      {...frame}
      tx={frame.tx ?? 'OTPVerification'}
      heading={sent ? (frame.heading ?? 'OTPSent') : requesting ? 'SendingCode' : 'CodeNotSent'}
      text={sent ? frame.text : ''}
      target={sent ? frame.target : undefined}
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
      <Button
        tx="ResendCode"
        preset="plain"
        disabled={requesting || (left > 0 && !impatient)}
        onPress={resend}
      />
      {children}
    </CodeScreen>
  );
}
