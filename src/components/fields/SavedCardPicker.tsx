import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SavedCard } from '#/api/paymentApi';
import { Touchable } from '#/components/Button';
import { SideScroll } from '#/components/lists/SideScroll';
import { CardFace } from '#/components/pictures/CardFace';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { getSavedCardsRequest } from '#/store/actions';

export interface CardChoice {
  /** Pay with another card, which the user enters on the page of the payment gateway. */
  isOtherCard: boolean;
  selectedCard?: SavedCard;
}

interface Props {
  /** Also gets all cards, the tile for a new one included. */
  onClickCardViewCarousel: (
    choice: CardChoice & { cards: (SavedCard | { otherCard: true })[] },
  ) => void;
  /** The choice at the start. */
  first?: CardChoice;
}

/** The user's stored cards side by side, with a tile for a new card at the end. */
export function SavedCardPicker({ onClickCardViewCarousel, first }: Props) {
  const dispatch = useAppDispatch();
  const cards = useAppSelector((state) => state.savedCards.data);
  const palette = usePalette();
  const chosenFrame = { borderColor: palette.inkFaint };
  const [choice, setChoice] = useState<CardChoice>(first ?? { isOtherCard: false });
  useOnOpen(() => void dispatch(getSavedCardsRequest({})));

  const choose = (next: CardChoice) => {
    setChoice(next);
    onClickCardViewCarousel({ ...next, cards: [...cards, { otherCard: true }] });
  };

  return (
    <View style={styles.picker}>
      <Text tx="UseCardList" preset="label" />
      <SideScroll contentContainerStyle={styles.cards}>
        {cards.map((card) => {
          const chosen = choice.selectedCard?.SavedCardId === card.SavedCardId;
          return (
            <Touchable
              key={card.SavedCardId}
              label={card.CardNumber}
              accessibilityState={{ selected: chosen }}
              onPress={() => choose({ isOtherCard: false, selectedCard: card })}
              style={[styles.frame, chosen && chosenFrame]}
            >
              <CardFace labelled scale={0.5} number={card.CardNumber} name={card.CardName} />
            </Touchable>
          );
        })}
        <Touchable
          accessibilityState={{ selected: choice.isOtherCard }}
          onPress={() => choose({ isOtherCard: true })}
          style={[styles.frame, choice.isOtherCard && chosenFrame]}
        >
          <View
            style={[styles.tile, { borderColor: palette.line, backgroundColor: palette.surface }]}
          >
            <Text tx="UseNewCard" preset="strong" center />
            <Text tx="UseNewCardDescription" preset="tiny" center />
          </View>
        </Touchable>
      </SideScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { gap: space.s },
  cards: { alignItems: 'flex-start', gap: space.s },
  frame: { borderWidth: 3, borderColor: 'transparent', borderRadius: radius.m },
  tile: {
    width: 150,
    minHeight: 95,
    padding: space.s,
    gap: space.xs,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.s,
  },
});
