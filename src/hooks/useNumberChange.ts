import { authApi } from '#/api/authApi';
import { currentUser } from '#/store/selectors';
import { granted, refuse } from '#/utils/answers';
import { useRouter } from './navigation';
import { useAppSelector } from './useAppStore';
import { useTask } from './useTask';

/**
 * Starts the change of the account's mobile number: `const [changeNumber, sending] = useNumberChange()`.
 * The first step sends a code to the current number. The steps open on top of the current page.
 */
export function useNumberChange() {
  const router = useRouter();
  const person = useAppSelector(currentUser);

  return useTask(async () => {
    const number = person?.MSISDN;
    // A user who signed in with Google has no number yet to send a code to.
    if (person?.randomMsisdn) return router.open('AddNewNumber');
    const answer = await authApi.editNumber({ MSISDN: number });
    refuse(answer.message, { 6107: 'OtpLimitExceeded' });
    const { token } = granted(answer, 7031);
    router.push('editNumberVerification', { token, number });
  });
}
