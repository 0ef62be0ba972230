import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';

import { pinApi } from '#/api/pinApi';
import { Button } from '#/components/Button';
import { PinCodeInput } from '#/components/fields/PinCodeInput';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useBackKey } from '#/hooks/useBackKey';
import { useOnChange } from '#/hooks/useOnChange';
import { useIsAsking, useStoreBusy } from '#/hooks/useStoreBusy';
import { useStoreRequest } from '#/hooks/useStoreRequest';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { pinCreate, unsetWarning } from '#/store/actions';
import { granted, Refusal, refuse } from '#/utils/answers';
import { CodeScreen } from './CodeScreen';
import { TacRow, useTac } from './TacRow';

interface Params {
  setPIN: boolean;
  verifyPIN: boolean;
  /** The order that needs the PIN. `onFullfilled` receives it with `pin` added. */
  payload: Record<string, unknown>;
  onFullfilled: (payload: Record<string, unknown>) => void;
  /** What the user pays for, and for whom. */
  subject: string;
}

/** "set" chooses the first PIN, "verify" checks it before a payment, "forgot" replaces it. */
type Mode = 'set' | 'verify' | 'forgot';

const instructions = {
  set: 'PINCodeSettingIntro',
  verify: 'PinInstruction',
  forgot: 'PinInstructionSet',
} as const;

/** Sets, checks or replaces the six-digit PIN that protects the user's transactions. */
export function Pin() {
  const router = useRouter();
  const translate = useText();
  const dispatch = useAppDispatch();
  const send = useStoreRequest();
  const { setPIN, payload, onFullfilled, subject } = useParams<Params>();
  const hasPin = useAppSelector((state) => state.auth.login?.user.has_pin);
  const busy = useStoreBusy();
  const isAsking = useIsAsking();
  const tac = useTac({ forgotten: true });
  /** The screen was opened right after a sign-in, so no other screen waits for the PIN. */
  const isFirst = setPIN && !onFullfilled;
  // A user without a PIN sets one first.
  const [mode, setMode] = useState<Mode>(setPIN || hasPin === false ? 'set' : 'verify');
  const [first, setFirst] = useState('');
  const [second, setSecond] = useState('');
  const [field, setField] = useState(0);

  useBackKey(() => {}, !!hasPin);

  /** Starts again with empty cells. */
  const begin = (next: Mode, entry = '') => {
    setMode(next);
    setFirst(entry);
    setSecond('');
    setField(field + 1);
    if (!entry) tac.setTac('');
  };

  const [check, checking] = useTask(
    async (pin: string) => {
      const answer = await pinApi.validatePin({ pinCode: pin });
      refuse(answer.message, { 4037: 'IncorrectPin', 7032: 'MaxLimit' });
      granted(answer, 4038);
      onFullfilled?.({ ...payload, pin });
      router.back();
    },
    { onFailure: 'retryLost' },
  );

  const [forget, forgetting] = useTask(async () => {
    const answer = await pinApi.resetPIN();
    refuse(answer.message, { 4037: { words: 'resetPin Failed' } });
    granted(answer, 4039);
    begin('forgot');
  });

  const enter = (code: string) => {
    if (mode !== 'verify' && first) setSecond(code);
    else if (code && mode === 'verify') void check(code);
    else if (code) begin(mode, code);
  };

  /** Leads on when there is a PIN: the new one, or one that was set on another phone. */
  const goOn = () => {
    if (onFullfilled) begin('verify');
    else if (isFirst && router.isInFront()) router.open('SuperMain');
    else router.back();
  };
  const hasOne = {
    buttonsYesNo: [{ title: translate('OK') }],
    yesAction: () => {
      dispatch(unsetWarning());
      goOn();
    },
  };

  const [submit] = useTask(async () => {
    if (first !== second) throw new Refusal(translate('PinNotTally'));
    const proof = mode === 'forgot' ? { msisdn: tac.msisdn, tac: tac.tac } : {};
    send(pinCreate({ newPinCode: first, ...proof }), goOn);
  });

  const instruction: TextKey = first ? 'PinInstructionSetConfirmation' : instructions[mode];
  // The cells are emptied for the next entry. A screen reader doesn't tell the user, so announce what to type now.
  useOnChange(instruction, () =>
    AccessibilityInfo.announceForAccessibility(translate(instruction)),
  );
  const ready = first && second && (mode === 'set' || tac.tac);

  return (
    <CodeScreen
      tx={mode === 'verify' ? 'PINCodeVerification' : 'PINCodeSetting'}
      back={isFirst && !hasPin ? false : undefined}
      text={translate(instruction)}
      subject={mode === 'verify' ? subject : undefined}
      busy={busy || checking || forgetting}
      // A warning about the request of another screen must not lead on here.
      warning={isAsking ? hasOne : undefined}
      field={
        <PinCodeInput
          key={field}
          cellCount={6}
          enableMask
          label={translate(instruction)}
          onFullfill={enter}
        />
      }
      footer={
        mode !== 'verify' && (
          <Button tx="Submit" icon="arrowRight" disabled={!ready} onPress={() => void submit()} />
        )
      }
    >
      {mode === 'forgot' && first !== '' && <TacRow {...tac} />}
      {mode === 'verify' && <Button tx="ForgotPin" preset="plain" onPress={() => void forget()} />}
      {first !== '' && <Button tx="Reset" preset="plain" onPress={() => begin(mode)} />}
    </CodeScreen>
  );
}
