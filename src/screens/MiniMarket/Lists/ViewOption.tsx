/*
 * Offers the known orders as a column of options and returns the one that is tapped. The page
 * sorts nothing itself: whoever opens it passes a callback as a route parameter and acts on the
 * choice. The marked option is local state, so it isn't kept once the page has gone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { radius, space, tones } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { orders, type SortBy } from '#/utils/marketView';

/**
 * Read once for the module, because this page always has the market's tone. It must match the tone
 * given to the Screen.
 */
const palette = tones.market;

/** The choice of the order in which products are listed. A tap returns it and closes the page. */
export function ViewOption() {
  const router = useRouter();
  // The call below allows for a missing callback, in which case a tap just closes the page.
  const { onSelected } = useParams<{ onSelected: (choice: { sortBy: SortBy }) => void }>();
  // Undefined at first, so no option is marked until one is tapped.
  const [chosen, setChosen] = useState<SortBy>();

  // The page closes before the callback runs. If the callback opened another page first, going
  // back would close that one instead of this.
  const choose = (sortBy: SortBy) => {
    router.back();
    setChosen(sortBy);
    onSelected?.({ sortBy });
  };

  return (
    <Screen tone="market" header={<GoBackArrow tx="ViewOptions" />}>
      <View style={styles.options}>
        {orders.map(({ sortBy, tx }) => {
          // One flag picks the colours of the background, the text and the dot, so they change
          // together.
          const marked = sortBy === chosen;
          return (
            <Touchable
              key={sortBy}
              onPress={() => choose(sortBy)}
              style={[styles.option, { backgroundColor: marked ? palette.navy : palette.surface }]}
            >
              <Text tx={tx} preset="strong" color={marked ? palette.onNavy : palette.ink} />
              <View
                style={[styles.dot, { backgroundColor: marked ? palette.accent : palette.edge }]}
              />
            </Touchable>
          );
        })}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  options: { gap: space.s },
  option: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
    paddingHorizontal: space.l,
    borderRadius: radius.m,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
