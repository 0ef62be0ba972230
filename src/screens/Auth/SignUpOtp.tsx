import { authApi } from '#/api/authApi';
import { useParams, useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { granted } from '#/utils/answers';
import { isTaken, refuseCode } from './codeRefusals';
import { OtpScreen } from './OtpScreen';

/** The second step of the sign-up: the code that proves the number. */
export function SignUpOtp() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const { userToken, MSISDNO = '' } = useParams<{ userToken: string; MSISDNO: string }>();

  const send = async () => {
    const answer = await authApi.sendRegisterOtp({ MSISDN: MSISDNO });
    refuseCode(answer);
    const { token } = granted(answer, 7031);
    void succeed('MSGSENTTONUMBER', 'Continue');
    return token;
  };

  const verify = async (otp: string, hash: string | undefined, again: boolean) => {
    const answer = await authApi.verifyRegisterOTP({ hash, otp });
    if (!isTaken(answer, again)) {
      refuseCode(answer);
      granted(answer, 7058);
    }
    router.open('SignUpSetPassword', { MSISDNO, hash });
  };

  return (
    <OtpScreen
      text={translate('EnterTheOTPCode')}
      target={MSISDNO}
      hash={userToken}
      send={send}
      verify={verify}
    />
  );
}
