/*
 * Checks the code sent by the previous sign-up step and leads on to the choice of a password.
 * `OtpScreen` runs the course: it calls `send` for another code, `verify` for the typed one, and
 * `proceed` once `verify` has ended without an error.
 */
import { authApi, type TypedCode } from '#/api/authApi';
import { once } from '#/api/once';
import { useParams, useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { granted } from '#/utils/answers';
import { refuseCode } from './codeRefusals';
import { OtpScreen } from './OtpScreen';

/** The second step of the sign-up: the code that proves the number. */
export function SignUpOtp() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const { userToken, MSISDNO = '' } = useParams<{ userToken: string; MSISDNO: string }>();

  // The new token takes the place of `userToken` as the hash for the next check.
  const send = async () => {
    const answer = await authApi.sendRegisterOtp({ MSISDN: MSISDNO });
    refuseCode(answer);
    const { token } = granted(answer, 7031);
    void succeed('MSGSENTTONUMBER', 'Continue');
    return token;
  };

  const verify = async (typed: TypedCode) => {
    const answer = await once(authApi.verifyRegisterOTP, typed);
    refuseCode(answer);
    granted(answer, 7058);
  };

  // The next step gets just the number, not the code or its hash.
  return (
    <OtpScreen
      text={translate('EnterTheOTPCode')}
      target={MSISDNO}
      hash={userToken}
      send={send}
      verify={verify}
      proceed={() => router.open('SignUpSetPassword', { MSISDNO })}
    />
  );
}
