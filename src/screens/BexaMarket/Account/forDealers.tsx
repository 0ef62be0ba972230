import type { ComponentType } from 'react';

import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { useAppSelector } from '#/hooks/useAppStore';
import { useDealer } from '../useDealer';

/** Shows a page only to a dealer who is signed in. The page starts anew when another dealer signs in. */
export const forDealers = (Page: ComponentType) =>
  function DealersPage() {
    const email = useAppSelector((state) => state.bexaMarketAuth.email);
    return useDealer() ? <Page key={email} /> : <Screen tone="bexa" header={<GoBackArrowBEXA />} />;
  };
