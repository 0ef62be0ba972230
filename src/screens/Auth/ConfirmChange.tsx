import { authApi } from '#/api/authApi';
import { useParams } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { loginReset, root } from '#/store/actions';
import { granted, refuse } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { refuseCode } from './codeRefusals';
import { OtpScreen } from './OtpScreen';
import { requestEmailCode } from './requestEmailCode';
import { useAccountChange } from './useAccountChange';

interface Params {
  /** The new number, and the hash of the code sent to it. */
  number: string;
  token: string;
  /** The new address, and the hash of the code sent to it. */
  email: string;
  emailtoken: string;
}

const failed = { words: 'CHANGED number failed Please try again later' };

/** Asks for the code sent to the new number or e-mail address. The right code makes the change. */
export function ConfirmChange() {
  const translate = useText();
  const succeed = useSuccess();
  const dispatch = useAppDispatch();
  const { number = '', token, email, emailtoken } = useParams<Params>();
  const { attempt, finish } = useAccountChange(email ? { email } : { msisdn: number });
  const liveChat = useAppSelector((state) => state.root.isLiveChatShowGlobal);
  const access_token = useAppSelector((state) => state.auth.token?.accessToken);

  const [signOut, signingOut] = useTask(async () => {
    await authApi.logoutSuperApp({ access_token }).catch(() => {});
    dispatch(loginReset());
    if (liveChat) dispatch(root.updateIsLiveChatShowGlobal(false));
  });

  const changed = { words: email ? 'EMAIL Changed Successfully' : 'NUMBER changed successfully' };

  const sendToNumber = async () => {
    const answer = await authApi.editNewNumber({ newMSISDN: number });
    refuseCode(answer);
    granted(answer, 7061);
    return answer.otp?.token || answer.token;
  };
  const send = async () => {
    const hash = await attempt(email ? () => requestEmailCode(email) : sendToNumber, changed);
    if (hash) void succeed({ words: 'OTP sent successfully' });
    return hash;
  };

  const apply = async (otp: string, hash?: string) => {
    const answer = await (email
      ? authApi.verifyChangeEmail({ hash, otp })
      : authApi.verifyChangeMSISDN({ hash, otp }));
    const { message, detail } = answer;
    refuse(message, {
      7089: failed,
      7098: detail?.Message ? { words: detail.Message } : failed,
      7099: { words: detail?.Message || 'EMAIL changed failed' },
    });
    refuseCode(answer);

    if (hasCode(message, 7011)) {
      void succeed({ words: `${changed.words} Please try relogin to replicate changes` }).then(() =>
        signOut(),
      );
      return;
    }
    granted(answer, 7062, 7065);
    finish(changed);
  };

  return (
    <OtpScreen
      text={translate(email ? 'EnterTheOTP' : 'EnterTheOTPCode')}
      target={email ?? number}
      hash={email ? emailtoken : token}
      impatient
      countsOnce={!!email}
      busy={signingOut}
      send={send}
      verify={(otp, hash) => attempt(() => apply(otp, hash), changed)}
    />
  );
}
