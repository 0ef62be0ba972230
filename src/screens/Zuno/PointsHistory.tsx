/*
 * Lists sample point movements under a header with the user's real balance from usePoints. That
 * header scrolls away with the rows. Once the user has scrolled far enough, a second header with
 * the same balance is pinned over the list, and it goes again on the way back up.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { GoBackArrowZuno } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { usePoints } from '#/hooks/usePoints';

/** Sample entries, because no service returns the real ones. */
const movements = [
  'A coffee on us',
  'Kopi Senja',
  'Cinema ticket',
  'Light for long evenings',
  'RM 5 off your order',
  'Run with us on Sunday',
  'Sound without strings',
].map((title, at) => ({ title, image: 'reward-1.webp', points: '150', redeem: at % 2 === 1 }));

export function PointsHistory() {
  const { points } = usePoints();
  // The pinned header's threshold is 15% of the window height, so it follows a rotation: a height
  // of 800 puts it at 120.
  const { height } = useWindowDimensions();
  // Holds only which side of the threshold the list is on, not the offset, so scrolling changes
  // the state just when it is crossed.
  const [scrolled, setScrolled] = useState(false);

  // Titles serve as row keys and so must stay unique. Entries at odd places are redemptions: the
  // second reads "- 150pts", the first "+ 150pts". The pinned header comes after the list in order
  // to lie on top of it.
  return (
    <Screen statusBar="dark" scroll={false} padded={false} background={colors.surface}>
      <ScrollView
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > height * 0.15)}
      >
        <GoBackArrowZuno points="center" rightComponentCoin={points} />
        {movements.map(({ title, image, points: moved, redeem }) => (
          <View key={title} style={styles.row}>
            <View style={styles.line}>
              <Text preset="small" style={styles.title}>
                {title}
              </Text>
              <Text preset="small">2021-02-02 10:35am</Text>
            </View>
            <View style={styles.line}>
              <Picture source={image} style={styles.picture} />
              <Text preset="strong" style={styles.title}>
                {title}
              </Text>
              <Text preset="strong" color={redeem ? colors.danger : colors.success}>
                {`${redeem ? '-' : '+'} ${moved}pts`}
              </Text>
            </View>
          </View>
        ))}
      </ScrollView>
      {scrolled && (
        <View style={styles.pinned}>
          <GoBackArrowZuno points="right" rightComponentCoin={points} />
        </View>
      )}
    </Screen>
  );
}

/**
 * The pinned header needs its own background, or the rows would show through as they pass beneath
 * it.
 */
const styles = StyleSheet.create({
  row: {
    gap: space.s,
    marginHorizontal: space.l,
    paddingVertical: space.m,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  title: { flex: 1 },
  picture: { width: 40, height: 40, borderRadius: 8 },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: colors.surface },
});
