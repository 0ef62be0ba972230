import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Carousel } from '#/components/lists/Carousel';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { cardLines, selectLine } from '#/store/lines';
import { areLinesKnown, hasOtherLines, isSignedIn, isSubscriber } from '#/store/selectors';
import { sameNumber } from '#/utils/values';
import { HomeLineCard } from './HomeLineCard';

interface Props {
  loading: boolean;
  onRetry: () => void;
}

/** The user's lines, one card for each. The line in view is selected for the other screens. */
export function HomeLinesCarousel({ loading, onRetry }: Props) {
  const router = useRouter();
  const translate = useText();
  // A signed-in user counts as a subscriber until the record says otherwise. So the lines have their place from the
  // start, and the page below doesn't jump.
  const hasLines = useAppSelector((state) => isSignedIn(state) && isSubscriber(state));
  const isKnown = useAppSelector(areLinesKnown);
  const inFamily = useAppSelector(hasOtherLines);
  const lines = cardLines(useAppSelector((state) => state.root.lineNumberProfile));
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  const inView = lines.findIndex(({ data }) => sameNumber(data?.msisdn, selected));

  if (!lines.length && (!hasLines || (isKnown && !inFamily))) return null;
  return (
    <View style={styles.block}>
      {hasLines && <SectionTitle tx="YourLine" style={styles.title} />}
      {lines.length ? (
        <Carousel
          label={translate('YourLine')}
          chooses
          items={lines}
          itemKey={({ data }) => data!.msisdn}
          index={Math.max(inView, 0)}
          onSnap={(index) => selectLine(lines[index])}
          loneDot
          inset={space.l}
          gap={space.s}
          renderItem={(line) => (
            <HomeLineCard
              line={line.data!}
              onPress={() => {
                // The user can also tap the next card, which is only partly in view.
                selectLine(line);
                router.open('SuperAppDashBoardScreen');
              }}
            />
          )}
        />
      ) : !loading ? (
        <View style={[styles.waiting, styles.failed]}>
          <Text tx={inFamily ? 'OnlyFamilyLines' : 'LinesNotRead'} center />
          <Button
            tx={inFamily ? 'ViewAccount' : 'Retry'}
            small
            preset="soft"
            onPress={inFamily ? () => router.open('LineManagement') : onRetry}
          />
        </View>
      ) : (
        <View role="progressbar" aria-label={translate('YourLine')} style={styles.waiting} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Enough for a title, a card and its dots.
  block: { gap: space.m, minHeight: 269 },
  title: { marginHorizontal: space.l },
  waiting: {
    height: 216,
    marginHorizontal: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.line,
  },
  failed: { alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.l },
});
