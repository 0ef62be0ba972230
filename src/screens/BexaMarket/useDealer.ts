import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useInFront } from '#/hooks/useInFront';
import { useOnChange } from '#/hooks/useOnChange';
import { useTask } from '#/hooks/useTask';

/**
 * Returns true while a dealer is signed in to the market. Otherwise opens the sign-in, also when the session ends
 * while the page is open. If the user declines, the market closes.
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
    // Wait one tick: the page may be closing because the user has just declined.
    if (isMissing) setTimeout(() => navigation?.isFocused() && void ask());
  });
  return isDealer;
}
