import { useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import type { Wording } from '#/i18n/types';
import { refreshPerson } from '#/store/person';
import { amendSession } from '#/store/session';
import { briefly } from '#/utils/briefly';
import { NavigationService } from '#/utils/navigationService';
import { sameNumber } from '#/utils/values';

/** For the steps that change the account's mobile number or e-mail address. */
export function useAccountChange(change: { msisdn: string } | { email: string }) {
  const router = useRouter();
  const succeed = useSuccess();

  const finish = (text: Wording) => {
    // The session needs the new number, because codes for the PIN are sent to it.
    amendSession(change);
    void refreshPerson();
    void succeed(text).then(() => {
      // Opening the home screen closes the steps of the change. Not needed if the change began at the profile details.
      if (!NavigationService.held()?.isOpen('ProfileDetailsSuperApp')) router.open('SuperMain');
      router.open('ProfileDetailsSuperApp');
    });
  };

  const isMade = async () => {
    const person = await briefly(refreshPerson());
    if ('email' in change) return person?.email?.toLowerCase() === change.email.toLowerCase();
    return sameNumber(person?.MSISDN, change.msisdn);
  };

  /**
   * Runs a step of the change. An earlier request may have made the change although its answer was lost. So after
   * a failure the account is read again, and if the change was made, `text` tells the user.
   */
  const attempt = async <Result>(step: () => Promise<Result>, text: Wording) => {
    try {
      return await step();
    } catch (failure) {
      if (!(await isMade())) throw failure;
      finish(text);
      return undefined;
    }
  };

  return { attempt, finish };
}
