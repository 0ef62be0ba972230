import type { ComponentType } from 'react';

import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { useDealer } from '../useDealer';

/** A page about the dealer who is signed in. It goes with their session, so the next one begins with their own. */
export const forDealers = (Page: ComponentType) =>
  function DealersPage() {
    return useDealer() ? <Page /> : <Screen tone="bexa" header={<GoBackArrowBEXA />} />;
  };
