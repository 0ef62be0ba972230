import { authApi } from '#/api/authApi';
import { useParams, useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { hasCode } from '#/utils/values';
import { refuseCode } from './codeRefusals';
import { OtpScreen } from './OtpScreen';

/** The second step to an account: the code that proves the number. */
export function SignUpOtp() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const { userToken, MSISDNO = '' } = useParams<{ userToken: string; MSISDNO: string }>();

  const send = async () => {
    const answer = await authApi.sendRegisterOtp({ MSISDN: MSISDNO });
    refuseCode(answer);
    if (!hasCode(answer.message, 7031)) return undefined;
    void succeed('MSGSENTTONUMBER', 'Continue');
    return answer.token;
  };

  const verify = async (otp: string, hash?: string) => {
    const answer = await authApi.verifyRegisterOTP({ hash, otp });
    if (hasCode(answer.message, 7058)) router.open('SignUpSetPassword', { MSISDNO, hash });
    else refuseCode(answer);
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
