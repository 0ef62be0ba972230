/*
 * Shows a fixed message with a picture on a navy screen, and under it two rows that lead on to
 * `AboutUs`. The rows come from one list, `ways`, which is built on each render because it needs
 * the translation and the router. The width of the window sizes the picture and the narrow layout
 * stacks the rows; no request is made and no state is kept.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { IconButton, Touchable } from '#/components/Button';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useNarrow } from '#/hooks/useNarrow';
import { useText } from '#/hooks/useText';
import { MaintenancePicture } from '#/images/Illustrations';

/** Shown to a user who has registered but has no Tarvo line yet. Two buttons open other pages. */
export function MaintenanceNotice() {
  const router = useRouter();
  const translate = useText();
  const { width, height } = useWindowDimensions();
  // On a narrow screen the rows stand one above the other and drop `half`. In a column, its `flex:
  // 1` would share out the height instead of the width.
  const isNarrow = useNarrow();

  // Each `text` is the visible text, the label of the arrow and the React key of its row, so the
  // texts must differ from each other.
  const ways = [
    { text: translate('TARVOhomepage'), open: () => router.open('AboutUs') },
    {
      text: 'Visit the TARVO Kestrel Market',
      // Both rows open the same route. Only this parameter tells them apart.
      open: () => router.open('AboutUs', { kestrelMarket: true }),
    },
  ];
  return (
    <Screen
      header={
        <GoBackArrow
          ink={colors.onNavy}
          back={false}
          left={
            <IconButton
              icon="arrowLeft"
              label="Back"
              color={colors.onNavy}
              style={styles.back}
              onPress={router.back}
            />
          }
        />
      }
      background={colors.navy}
    >
      <Text preset="title" color={colors.onNavy} role="heading" center>
        Pardon the interruption
      </Text>
      <MaintenancePicture width={width - space.l * 2} height={Math.round(height * 0.4)} />
      <Text preset="strong" color={colors.onNavy} center>
        Thank you for registering for an account on the Kestrel App.
      </Text>
      <Text color={colors.onNavySoft} center>
        At this moment, the Kestrel App is only available for TARVO subscribers.
      </Text>
      <Text color={colors.onNavySoft} center>
        Not to worry, plans to have you onboard shall be unveiled very soon!
      </Text>
      <View style={[styles.ways, isNarrow && styles.stacked]}>
        {ways.map(({ text, open }) => (
          <View key={text} style={[styles.way, !isNarrow && styles.half]}>
            <Text preset="strong" style={styles.text}>
              {text}
            </Text>
            <Touchable label={text} onPress={open} style={styles.arrow}>
              <Icon name="arrowRight" color={colors.onNavy} size={20} />
            </Touchable>
          </View>
        ))}
      </View>
    </Screen>
  );
}

/**
 * `text` takes the width that the arrow's 44 leaves, so a long text wraps instead of pushing the
 * arrow out of its row.
 */
const styles = StyleSheet.create({
  back: { borderRadius: radius.pill, backgroundColor: 'rgba(255, 255, 255, 0.14)' },
  ways: { flexDirection: 'row', gap: space.m, paddingTop: space.s },
  stacked: { flexDirection: 'column' },
  half: { flex: 1 },
  way: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  text: { flex: 1 },
  arrow: {
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    backgroundColor: colors.navy,
  },
});
