import { useState } from 'react';

import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { HomeMarketPromoCarousel } from './HomeMarketPromoCarousel';
import { HomeWelcomeModal } from './HomeWelcomeModal';

/** Two widgets that the home screen doesn't show at the moment. */
export function HomeWidgets() {
  const [open, setOpen] = useState(true);
  return (
    <Screen header={<Header title="Home" />} padded={false}>
      <HomeMarketPromoCarousel />
      <HomeWelcomeModal
        open={open}
        onClose={() => setOpen(false)}
        label="Welcome!"
        subLabel="Are you a returning user?"
      />
    </Screen>
  );
}
