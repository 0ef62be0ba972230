import { useRouter } from '#/hooks/navigation';
import { useSuccess } from '#/hooks/useSuccess';
import type { TextKey } from '#/i18n/types';
import { refreshPerson } from '#/store/person';
import { amendSession } from '#/store/session';
import { briefly } from '#/utils/briefly';
import { NavigationService } from '#/utils/navigationService';
import { sameNumber } from '#/utils/values';

/** A change of the account's mobile number, or else of its e-mail address. */
export function useAccountChange(change: { msisdn: string } | { email: string }) {
  const router = useRouter();
  const succeed = useSuccess();

  const finish = (text: TextKey | (string & {})) => {
    // Codes for the PIN go to the number that the session knows.
    amendSession(change);
    void refreshPerson();
    void succeed(text).then(() => {
      // Where the change did not begin at the details, its steps close before they open.
      if (!NavigationService.held()?.isOpen('ProfileDetailsSuperApp')) router.open('SuperMain');
      router.open('ProfileDetailsSuperApp');
    });
  };

  const isMade = async () => {
    const person = await briefly(refreshPerson());
    if ('email' in change) return person?.email === change.email;
    return sameNumber(person?.MSISDN, change.msisdn);
  };

  /** Takes a step. Where it fails, an earlier one may have made the change, though its answer was lost. */
  const attempt = async <Result>(step: () => Promise<Result>, text: TextKey | (string & {})) => {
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
