import { View } from 'react-native';

import { CardFace } from '#/components/pictures/CardFace';
import type { CreditCardOffer } from './products';

/** A picture of a card of the bank. A screen reader hears the name of the card beside it. */
export const CreditCardFace = ({ card, scale }: { card: CreditCardOffer; scale: number }) => (
  <View aria-hidden>
    <CardFace scale={scale} brand="visa" imageFront={card.ground} name={card.name} />
  </View>
);
