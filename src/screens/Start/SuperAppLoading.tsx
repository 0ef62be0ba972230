import { useRef } from 'react';

import { AppStatusBar } from '#/components/frames/AppStatusBar';
import { useBackKey } from '#/hooks/useBackKey';
import { useOnFocus } from '#/hooks/useOnFocus';
import { refreshPerson } from '#/store/person';
import { briefly } from '#/utils/briefly';
import { NavigationService } from '#/utils/navigationService';
import { PulsingLogo } from './PulsingLogo';

const openHome = () => NavigationService.navigate('SuperMain');

/** Opens after a sign-in. Reads the user's profile, then opens the home screen, or the screen to set a PIN. */
export function SuperAppLoading() {
  useBackKey(openHome);

  const begun = useRef(false);
  useOnFocus(() => {
    // The user came back from the PIN screen. A PIN can also be set later.
    if (begun.current) return openHome();
    begun.current = true;

    void briefly(refreshPerson()).then((person) => {
      // If the user has opened another screen in the meantime, that screen stays.
      if (NavigationService.getCurrentRoute()?.routeName !== 'SuperAppLoading') return;
      if (person?.isTarvoUser && person.pinReset) {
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
