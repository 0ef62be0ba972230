import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useInFront } from '#/hooks/useInFront';
import { useOnChange } from '#/hooks/useOnChange';
import { useTask } from '#/hooks/useTask';

/**
 * Keeps a screen for dealers: whoever is not signed in to the market is asked to, also when the session ends
 * while they look at it, and leaves the market when they don't want to. Says whether a dealer is there.
 */
export function useDealer() {
  const router = useRouter();
  const navigation = use(NavigationContext);
  const inFront = useInFront();
  const isDealer = useAppSelector((state) => !!state.bexaMarketAuth.token);
  const [ask] = useTask(async () => {
    if (!(await router.openForResult('BEXALogin'))) router.leave('bexaMarket');
  });

  const isMissing = inFront && !isDealer;
  useOnChange(isMissing, () => {
    // A turn later the screen stands, or is on its way out because they have just said no.
    if (isMissing) setTimeout(() => navigation?.isFocused() && void ask());
  });
  return isDealer;
}
