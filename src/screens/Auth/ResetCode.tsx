/*
 * Has the user prove their identity with a code before a password reset. `resetToken` decides the
 * course: with it, a code has already been sent and `OtpScreen` starts with that hash; without it,
 * the code is requested for the address when the screen opens. An accepted code and its hash are
 * passed on to the next step.
 */
import { authApi, type TypedCode } from '#/api/authApi';
import { once } from '#/api/once';
import { useParams, useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { granted } from '#/utils/answers';
import { hasCode } from '#/utils/values';
import { refuseCode } from './codeRefusals';
import { OtpScreen } from './OtpScreen';

interface Params {
  email: string;
  /**
   * Set when the previous screen has already sent the code: to the number in `loginMobile` or, without one, to the
   * address.
   */
  resetToken: string;
  loginMobile: string;
}

/** Asks for the code that lets the user choose a new password. */
export function ResetCode() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const { email = '', resetToken, loginMobile } = useParams<Params>();
  const forgotten = !resetToken;

  // Both 7031 and 7066 count as sent. The first request, with `again` false, shows no success
  // message, nor does a repeated one that was answered with 7031 alone.
  const send = async (again: boolean) => {
    const answer = await authApi.forgetPassword({ email });
    refuseCode(answer);
    granted(answer, 7031, 7066);
    if (again && hasCode(answer.message, 7066)) {
      void succeed(forgotten ? 'FORGOTEMAILSENT' : 'MSGSENTTONUMBER', 'Continue');
    }
    return answer.token;
  };

  // Finishing without an error is what lets `OtpScreen` call `proceed`.
  const verify = async (typed: TypedCode) => {
    const answer = await once(authApi.verifyOtp, typed);
    refuseCode(answer);
    granted(answer, 7072);
  };

  return (
    <OtpScreen
      heading={forgotten ? 'EnterTheOTPEmail' : 'OTPSent'}
      text={translate(forgotten ? 'EnterTheOTP' : 'EnterTheOTPCode')}
      target={forgotten ? `\n${email}` : (loginMobile ?? email)}
      hash={resetToken}
      sendFirst={forgotten}
      send={send}
      verify={verify}
      proceed={({ otp, hash }) =>
        router.open('ForgotPasswordReset', {
          enterOtp: otp,
          forgotHash: hash,
          forgetScreen: 'Login',
        })
      }
    />
  );
}
