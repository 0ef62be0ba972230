import { type ReactNode, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import type { TypedCode } from '#/api/authApi';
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
import { isTurnedDown, Refusal } from '#/utils/answers';
import { DeadCode } from './codeRefusals';
import { CodeScreen } from './CodeScreen';

interface Props {
  tx?: TextKey;
  heading?: TextKey;
  text: string;
  target?: string;
  back?: () => void;
  /** The hash of the code, if the previous screen has already requested one. */
  hash?: string;
  /** Sends a code and resolves to its hash. */
  send: (again: boolean) => Promise<string | undefined>;
  /** Has the service check the code. Throws when the code is not accepted. */
  verify: (typed: TypedCode) => Promise<void> | void;
  /** Opens the next step, if there is one. */
  proceed?: (accepted: TypedCode) => void;
  /** The screen requests the first code itself when it opens. */
  sendFirst?: boolean;
  /** The user can request another code before the countdown ends. */
  impatient?: boolean;
  /** Another code doesn't start the countdown again. */
  countsOnce?: boolean;
  /** Set when a request outside this screen has found that the code can no longer be used. */
  dead?: boolean;
  busy?: boolean;
  /** Another way for users to prove who they are. */
  children?: ReactNode;
}

const wait = 120;
/**
 * For how long an accepted code opens the next step again, in milliseconds. The service takes each code only once, so
 * there is no second check when the user comes back from that step. After this time, the proof has expired.
 */
const memory = 5 * 60_000;

/** Asks for a six-digit code that was sent to the user, and offers another one after two minutes. */
export function OtpScreen(props: Props) {
  const { send, verify, proceed, sendFirst = false, impatient, countsOnce, dead, ...more } = props;
  const { busy, children, ...frame } = more;
  const translate = useText();
  const [code, setCode] = useState('');
  const [hash, setHash] = useState(props.hash);
  /** Whether a code was sent. Until then, the screen must not say so. */
  const [sent, setSent] = useState(!sendFirst);
  const [left, startCountdown] = useCountdown(sendFirst ? 0 : wait);
  /** The code that the service has accepted last, and when. */
  const accepted = useRef<TypedCode & { at: number }>(undefined);
  const [check, checking] = useTask(async () => {
    if (!sent) throw new Refusal(translate('CodeNotSent'));
    const typed = { hash, otp: code };
    const { current: last } = accepted;
    const isProven = last?.hash === hash && last?.otp === code && Date.now() - last.at < memory;
    try {
      if (!isProven) await verify(typed);
    } catch (failure) {
      if (failure instanceof DeadCode) startCountdown(0);
      throw failure;
    }
    if (!proceed) return;
    if (!isProven) accepted.current = { ...typed, at: Date.now() };
    proceed(typed);
  });
  const [request, requesting] = useTask(async (again: boolean) => {
    // A refused request starts the countdown, too: the service may have had too many. Only one that got no
    // answer can be repeated at once.
    const count = (seconds: number) => !(again && countsOnce) && startCountdown(seconds);
    count(wait);
    try {
      const next = await send(again);
      if (next) setHash(next);
      setSent(true);
    } catch (failure) {
      if (!isTurnedDown(failure)) count(0);
      throw failure;
    }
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
      dark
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
          preset="navy"
          tx="NextButton"
          disabled={!code}
          onPress={() => {
            Keyboard.dismiss();
            void check();
          }}
        />
      }
    >
      {children}
      <Button
        tx="ResendCode"
        preset="plain"
        disabled={requesting || (left > 0 && !impatient)}
        captionStyle={left > 0 && { color: colors.inkSoft }}
        onPress={resend}
      />
    </CodeScreen>
  );
}
