import { useRef } from 'react';

import { authApi } from '#/api/authApi';
import { AppStatusBar } from '#/components/AppStatusBar';
import { useAppDispatch } from '#/hooks/store';
import { useBackKey } from '#/hooks/useBackKey';
import { useOnFocus } from '#/hooks/useOnFocus';
import { root } from '#/store/actions';
import { NavigationService } from '#/utils/navigationService';
import { hasCode, isYes } from '#/utils/values';
import { PulsingLogo } from './PulsingLogo';

const openHome = () => NavigationService.navigate('SuperMain');

/** Follows a sign-in: fetches the person's profile, then opens the home, or the choice of a PIN. */
export function SuperAppLoading() {
  const dispatch = useAppDispatch();
  useBackKey(openHome);

  const begun = useRef(false);
  useOnFocus(() => {
    // Back from the choice of a PIN, which may wait.
    if (begun.current) return openHome();
    begun.current = true;

    const needsPin = async () => {
      const { message, result } = await authApi.getUser();
      const user = hasCode(message, 7079) ? result?.[0] : undefined;
      if (user) dispatch(root.addUserInfo(result!));
      return isYes(user?.isTarvoUser) && isYes(user?.pinReset);
    };
    needsPin()
      .catch(() => false)
      .then((choosePin) => {
        // Whoever has moved on in the meantime stays where they are.
        if (NavigationService.getCurrentRoute()?.routeName !== 'SuperAppLoading') return;
        if (choosePin) NavigationService.navigate('PIN', { setPIN: true });
        else openHome();
      });
  });

  return (
    <>
      <AppStatusBar />
      <PulsingLogo />
    </>
  );
}
