import { authApi } from '#/api/authApi';
import { useRouter } from '#/hooks/navigation';
import { useTask } from '#/hooks/useTask';
import { granted, refuse } from '#/utils/answers';

/** The texts of the dialog for an account that must set a new password. */
export const renewal = {
  title: 'Please Set a New Password',
  text: 'Please set a new password for your account.',
};

/** Sends a code for a new password and opens the screen that asks for the code. */
export function usePasswordRenewal() {
  const router = useRouter();
  return useTask(async (email: string) => {
    const answer = await authApi.forgetPassword({ email });
    refuse(answer.message, { 7000: 'User', 6107: 'OtpLimitExceeded' });
    const { token, user } = granted(answer, 7031, 7066);
    router.open('ResetPasswordOtp', { email, resetToken: token, loginMobile: user?.phone });
  });
}
