import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { once } from '#/api/once';
import { pinApi } from '#/api/pinApi';
import { Button } from '#/components/Button';
import { PinCodeInput } from '#/components/fields/PinCodeInput';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useCountdown } from '#/hooks/useCountdown';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useStoreRequest } from '#/hooks/useStoreRequest';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import {
  loginRequest,
  registrationRequest,
  requestTacRequest,
  unsetError,
  verifySublineTACRequest,
} from '#/store/actions';
import { granted, Refusal, refuse } from '#/utils/answers';
import { isDead } from './codeRefusals';
import { CodeScreen } from './CodeScreen';
import { ResendLink } from './ResendLink';

/** What the code is for. If several flags are set, the first one counts. */
const modes = [
  'verifyKestrel',
  'verifyRegistrationSelfcare',
  'changeSharingPIN',
  'verifyEWallet',
  'verifyPin',
  'verifySubline',
] as const;
type Mode = (typeof modes)[number];

interface Params extends Record<Mode, boolean> {
  /** The number that the TAC went to. */
  msisdn: string;
  email: string;
  via: 'SMS' | 'EMAIL';
  /** The hash of the TAC request. */
  token: string;
  type: string;
  requestTACData: Record<string, unknown>;
  registrationData: Record<string, unknown>;
  onSelect: (result: { verified: true; pin: string }) => void;
  callFun: (hash: string) => void;
  /** What the user pays for, and for whom. */
  subject: string;
}

interface Props {
  /** The screen requests the first TAC itself. Otherwise the previous screen has done that. */
  asksFirst?: boolean;
}

/** Asks for a TAC, or for a line's sharing PIN, on behalf of another screen. */
export function VerifyTac({ asksFirst = false }: Props) {
  const router = useRouter();
  const translate = useText();
  const dispatch = useAppDispatch();
  const send = useStoreRequest();
  const params = useParams<Params>();
  const { msisdn = '', email, requestTACData, registrationData, onSelect, callFun } = params;
  const mode = (!asksFirst && modes.find((flag) => params[flag])) || 'verifyEWallet';
  const wait = mode === 'verifySubline' ? 300 : 60;

  const errorCode = useAppSelector((state) => state.alert.error.code);
  const busy = useStoreBusy();
  const accessToken = useAppSelector((state) => state.tac.data?.accessToken);
  const sessionToken = useAppSelector((state) => state.auth.token?.accessToken);
  const [code, setCode] = useState('');
  const [hash, setHash] = useState(params.token ?? '');
  /** Whether a TAC was sent. Until then, the screen must not say so. */
  const [sent, setSent] = useState(!asksFirst);
  const [left, startCountdown] = useCountdown(asksFirst ? 0 : wait);

  const finish = (pin: string) => {
    router.back();
    onSelect?.({ verified: true, pin });
  };

  const [check, checking] = useTask(async (otp: string) => {
    // The code has arrived, but the answer to its request is lost, and with it what the check needs.
    if (!hash) throw new Refusal(translate('CodeUsed'));
    const answer = await once(pinApi.pinverifyTAC, { hash, otp });
    if (isDead(answer.message)) startCountdown(0);
    refuse(answer.message, { 7039: { words: 'Wrong OTP' } });
    granted(answer, 7072);
    if (mode === 'verifyRegistrationSelfcare') {
      const form = { ...registrationData, access_token: accessToken };
      // Closes the registration form below, too.
      send(registrationRequest(form), () => router.backBy(2));
    } else {
      callFun?.(hash);
      finish('0');
    }
  });

  const verify = (typed: string) => {
    if (!typed) return;
    if (mode === 'verifyKestrel') dispatch(loginRequest({ msisdn, tac: typed }));
    else if (mode === 'verifyPin') finish(typed);
    else if (mode === 'verifySubline') {
      const verificationData = { msisdn, tac: typed };
      send(verifySublineTACRequest({ verificationData, registrationData }), () => finish('0'));
    } else void check(typed);
  };

  const request = () => {
    // The code for an e-wallet goes to the line that pays.
    const forWallet = {
      type: 'REQUEST_SELFCARE_TAC',
      tacData: { access_token: sessionToken, msisdn, reqType: 'SMS' },
    };
    const payload =
      mode === 'verifyEWallet' ? forWallet : { msisdn, type: params.type, tacData: requestTACData };
    const onResponse = (next: string) => {
      setHash(next);
      setSent(true);
    };
    // A refused request starts the countdown, too: the service may have had too many.
    startCountdown(wait);
    dispatch(requestTacRequest({ payload, onResponse, onLost: () => startCountdown(0) }));
  };
  useOnOpen(() => {
    if (asksFirst) request();
  });

  const signUp = {
    buttonsYesNo: [{ title: translate('SignUp') }, { title: translate('Back') }],
    yesAction: () => {
      dispatch(unsetError());
      router.open('RegistrationSelfcare', { byPassTAC: true, msisdn });
    },
    noAction: () => dispatch(unsetError()),
  };

  return (
    <CodeScreen
      {...headings[mode]}
      text={
        !sent
          ? translate(busy ? 'SendingCode' : 'CodeNotSent')
          : mode === 'verifyPin'
            ? translate('PinInstruction')
            : mode === 'verifyEWallet' || mode === 'verifySubline'
              ? translate('TACInstruction', { msisdn })
              : translate('TACInstructionVia', {
                  value: params.via === 'EMAIL' ? email : msisdn,
                  via: params.via === 'EMAIL' ? 'email' : 'mobile',
                })
      }
      subject={params.subject}
      busy={busy || checking}
      error={errorCode === 21011 ? signUp : undefined}
      field={
        <PinCodeInput
          cellCount={mode === 'verifyPin' ? 4 : 6}
          enableMask={mode === 'verifyPin'}
          label={translate('TACVerification')}
          onFullfill={(typed) => {
            setCode(typed);
            verify(typed);
          }}
        />
      }
      footer={
        <Button tx="Verify" icon="arrowRight" disabled={!code} onPress={() => verify(code)} />
      }
    >
      {mode === 'verifyPin' ? (
        <Text tx="PinRemark" preset="small" center />
      ) : (
        <View style={styles.resend}>
          <Text tx="DidnotreceiveTAC" color={colors.inkSoft} />
          <ResendLink left={left} color={colors.danger} onPress={request} />
        </View>
      )}
    </CodeScreen>
  );
}

const kestrel = { title: 'Verify ORVIA Account' };
const headings: Record<Mode, { title?: string; tx?: TextKey }> = {
  verifyKestrel: kestrel,
  verifyRegistrationSelfcare: kestrel,
  changeSharingPIN: kestrel,
  verifyEWallet: { tx: 'TACVerification' },
  verifySubline: { tx: 'TACVerification' },
  verifyPin: { tx: 'PINCodeVerification' },
};

const styles = StyleSheet.create({
  resend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
