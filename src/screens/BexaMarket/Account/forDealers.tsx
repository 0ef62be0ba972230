import type { ComponentType } from 'react';

import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { useAppSelector } from '#/hooks/useAppStore';
import { useDealer } from '../useDealer';

/** A page about the dealer who is signed in. It goes with them, so another dealer begins with their own. */
export const forDealers = (Page: ComponentType) =>
  function DealersPage() {
    const email = useAppSelector((state) => state.bexaMarketAuth.email);
    return useDealer() ? <Page key={email} /> : <Screen tone="bexa" header={<GoBackArrowBEXA />} />;
  };
