import { type ComponentType, useState } from 'react';

import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnChange } from '#/hooks/useOnChange';
import { dealerKey } from '#/store/bexaSession';
import { useDealer } from '../useDealer';

interface Options {
  /** For a page that was opened with a dealer's order. */
  closes?: boolean;
}

/**
 * Shows a page only to a dealer who is signed in. When another dealer signs in, the page starts anew, or `closes`.
 */
export const forDealers = (Page: ComponentType, { closes = false }: Options = {}) =>
  function DealersPage() {
    const router = useRouter();
    const dealer = useAppSelector(dealerKey);
    const isDealer = useDealer();
    const [first] = useState(dealer);
    const isOver = closes && isDealer && dealer !== first;
    useOnChange(isOver, () => {
      if (isOver) router.back();
    });
    return isDealer && !isOver ? (
      <Page key={dealer} />
    ) : (
      <Screen tone="bexa" header={<GoBackArrowBEXA />} />
    );
  };
