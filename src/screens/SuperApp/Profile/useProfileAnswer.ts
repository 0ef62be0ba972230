import type { SuperAppUser } from '#/api/authApi';
import type { ApiAnswer } from '#/api/client';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useSuccess } from '#/hooks/useSuccess';
import { root } from '#/store/actions';
import { fullName } from '#/store/selectors';
import { Refusal } from '#/utils/answers';
import { refusalText } from '#/utils/messages';
import { hasCode } from '#/utils/values';

/** Returns a function that handles the answer to a change of the profile: stores the new record, or throws. */
export function useProfileAnswer() {
  const dispatch = useAppDispatch();
  const succeed = useSuccess();

  return (answer: ApiAnswer & { user?: SuperAppUser }, accepted: number, refusal: string) => {
    const { message, errors, user } = answer;
    if (!hasCode(message, accepted)) throw new Refusal(errors ? refusal : refusalText(answer));
    if (user) dispatch(root.addUserInfo({ ...user, full_name: fullName(user) }));
    void succeed({ words: 'Profile updated successfully' });
    return user;
  };
}
