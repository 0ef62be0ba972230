import { type ReactNode, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { Button } from '#/components/Button';
import { CodeField } from '#/components/fields/CodeField';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { asClock, useCountdown } from '#/hooks/useCountdown';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { Refusal } from '#/utils/answers';
import { DeadCode } from './codeRefusals';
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
   * `again`: this very code has been checked a moment ago, and its answer was lost, or the person came back
   * from the next step. A service that no longer knows it has accepted it.
   */
  verify: (otp: string, hash: string | undefined, again: boolean) => Promise<void> | void;
  /** Nobody has asked for the first code yet. */
  sendFirst?: boolean;
  /** Another code can be had before the time is up. */
  impatient?: boolean;
  /** The code can no longer be used, as a request outside of this screen has found. */
  dead?: boolean;
  busy?: boolean;
  /** Another way to prove who one is. */
  children?: ReactNode;
}

const wait = 120;
/** For how long an accepted code leads on once more, in milliseconds. Later its proof has lapsed. */
const memory = 5 * 60_000;

/** Takes a six-digit code that was sent to the person, and offers another one after two minutes. */
export function OtpScreen(props: Props) {
  const { send, verify, sendFirst = false, impatient, dead, busy, children, ...frame } = props;
  const translate = useText();
  const [code, setCode] = useState('');
  const [hash, setHash] = useState(props.hash);
  /** Nothing is said to be sent before it is. */
  const [sent, setSent] = useState(!sendFirst);
  const [left, startCountdown] = useCountdown(sendFirst ? 0 : wait);
  /** When each code was first checked. */
  const checked = useRef(new Map<string, number>());
  const [check, checking] = useTask(async () => {
    if (!sent) throw new Refusal(translate('CodeNotSent'));
    const key = `${hash}:${code}`;
    const first = checked.current.get(key);
    if (!first) checked.current.set(key, Date.now());
    try {
      await verify(code, hash, !!first && Date.now() - first < memory);
    } catch (failure) {
      if (failure instanceof DeadCode) startCountdown(0);
      throw failure;
    }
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

  useOnChange(dead, () => {
    if (dead) startCountdown(0);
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
