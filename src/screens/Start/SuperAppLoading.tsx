import { useRef } from 'react';

import { AppStatusBar } from '#/components/frames/AppStatusBar';
import { useBackKey } from '#/hooks/useBackKey';
import { useOnFocus } from '#/hooks/useOnFocus';
import { refreshPerson } from '#/store/person';
import { briefly } from '#/utils/briefly';
import { NavigationService } from '#/utils/navigationService';
import { isYes } from '#/utils/values';
import { PulsingLogo } from './PulsingLogo';

const openHome = () => NavigationService.navigate('SuperMain');

/** Follows a sign-in: fetches the person's profile, then opens the home, or the choice of a PIN. */
export function SuperAppLoading() {
  useBackKey(openHome);

  const begun = useRef(false);
  useOnFocus(() => {
    // Back from the choice of a PIN, which may wait.
    if (begun.current) return openHome();
    begun.current = true;

    void briefly(refreshPerson()).then((person) => {
      // Whoever has moved on in the meantime stays where they are.
      if (NavigationService.getCurrentRoute()?.routeName !== 'SuperAppLoading') return;
      if (isYes(person?.isTarvoUser) && isYes(person?.pinReset)) {
        NavigationService.navigate('PIN', { setPIN: true });
      } else openHome();
    });
  });

  return (
    <>
      <AppStatusBar />
      <PulsingLogo />
    </>
  );
}
