import { authApi } from '#/api/authApi';
import { currentUser } from '#/store/selectors';
import { granted, refuse } from '#/utils/answers';
import { useRouter } from './navigation';
import { useAppSelector } from './store';
import { useTask } from './useTask';

/**
 * Leads to another mobile number for the account: `const [changeNumber, sending] = useNumberChange()`.
 * The steps begin with a code to the number that it has now, and lie over the page that leads there.
 */
export function useNumberChange() {
  const router = useRouter();
  const person = useAppSelector(currentUser);

  return useTask(async () => {
    const number = person?.MSISDN;
    // Who came by Google has no number yet that a code could go to.
    if (person?.randomMsisdn) return router.open('AddNewNumber');
    const answer = await authApi.editNumber({ MSISDN: number });
    refuse(answer.message, { 6107: 'OTP limit exceeded. Please try again in 10 minutes' });
    const { token } = granted(answer, 7031);
    router.push('editNumberVerification', { token, number });
  });
}
