/*
 * Plays one ad, handed over by navigation, and reports how much of it was watched. Progress from
 * the video goes through moveTo into state, for the time and bar on screen, and into a ref, for
 * the report made on leaving. Reaching the end starts the credit task, which shows a dialog and
 * goes back. Leaving the front earlier sends a partial watch time instead.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { zunoApi } from '#/api/zunoApi';
import { Button } from '#/components/Button';
import { GoBackArrowZuno } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { Video } from '#/components/pictures/Video';
import { ShareBar } from '#/components/ShareBar';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useInFront } from '#/hooks/useInFront';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { isCredited } from '#/store/zuno';
import { made } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { hasCode } from '#/utils/values';
import { playedShare, timeLeft, type ZunoAd } from './ads';
import { AdvertiserLogo } from './AdvertiserLogo';
import { useVisit } from './useVisit';

/**
 * Handles a missing ad here, so that AdPlayer can rely on having one and call its hooks
 * unconditionally.
 */
export function Player() {
  const { data } = useParams<{ data: ZunoAd }>();
  const translate = useText();
  if (data) return <AdPlayer ad={data} />;
  return (
    <Screen tone="bexa" header={<GoBackArrowZuno />}>
      <EmptyState icon="tv" title={translate('NoResultFound')} text={translate('ComeBackSoon')} />
    </Screen>
  );
}

/** Plays an ad. At its end the user gets the points. If the user leaves earlier, the time watched is recorded. */
function AdPlayer({ ad }: { ad: ZunoAd }) {
  const router = useRouter();
  const translate = useText();
  const inFront = useInFront();
  const [visit, visiting] = useVisit(true);
  const [position, setPosition] = useState(0);
  // Stops the playback and makes later progress reports be ignored.
  const [ended, setEnded] = useState(false);
  /** The latest `position`, to be recorded when the screen closes. */
  const reached = useRef(0);
  const left = timeLeft(ad.duration, position);

  // Both copies must move together. The cleanup below closes over the render in which its effect
  // ran and would see an old position there, while the ref gives it the current one.
  const moveTo = (seconds: number) => {
    reached.current = seconds;
    setPosition(seconds);
  };

  const [credit, crediting] = useTask(
    async () => {
      // The watch time credited is the ad's full duration, not the last reported position.
      const { id: adId, duration: watchTime } = ad;
      const request = zunoApi.creditPoints({ adId, watched: true, watchTime });
      const { message, data } = await made(request, isCredited);
      // Code 8043 selects the surprise dialog, whose text comes from the answer. Otherwise the
      // title names the points, or 0 if the answer has none.
      const isSurprise = hasCode(message, 8043);
      await ask({
        kind: isSurprise ? 'surprise' : 'success',
        title: isSurprise
          ? translate('Surprise')
          : translate('ZunoSuccess', { points: data?.points ?? 0 }),
        text: isSurprise ? data?.message : undefined,
        buttons: [translate('Continue')],
        about: 'app',
      });
      // Runs only once the dialog has been answered, so the result isn't swept away with the
      // screen.
      router.back();
    },
    { leave: router.back },
  );

  // The work is all in the cleanup, which runs when the screen loses the front, the ad changes or
  // the component unmounts. The position is left out of the dependencies, or each progress report
  // would send a record.
  useEffect(() => {
    if (!inFront) return;
    return () => {
      // A finished ad sends no partial record, as onEnd has set the ref to exactly this number.
      // Leaving a 30-second ad at 12.7 records 12. A failed record is dropped silently.
      if (reached.current === Number(ad.duration)) return;
      const request = { ad_id: ad.id, watch_time: Math.floor(reached.current) };
      zunoApi.recordPartialWatch(request).catch(() => {});
    };
  }, [inFront, ad]);

  return (
    <Screen
      tone="bexa"
      header={<GoBackArrowZuno />}
      busy={crediting}
      scroll={false}
      padded={false}
      footer={
        <>
          <View style={styles.row}>
            <AdvertiserLogo ad={ad} />
            <View style={styles.texts}>
              <Text preset="strong" role="heading" numberOfLines={1}>
                {left === '00:00' ? ad.title : `${left} • ${ad.title ?? ''}`}
              </Text>
              <Text preset="small" numberOfLines={2}>
                {ad.summary}
              </Text>
            </View>
            <Button
              text="Visit"
              small
              preset="secondary"
              disabled={visiting}
              onPress={() => void visit(ad)}
            />
          </View>
          <ShareBar share={playedShare(ad.duration, position)} label="Played" />
        </>
      }
    >
      {ad.mediaUrl ? (
        <Video
          address={ad.mediaUrl}
          still={ad.image}
          playing={inFront && !ended}
          onProgress={(seconds) => {
            // Players go on reporting their position after the end.
            if (!ended) moveTo(seconds);
          }}
          onEnd={() => {
            setEnded(true);
            // The last progress report may stop short, say at 29.8 of 30. Setting the full
            // duration makes the equality test in the cleanup hold.
            moveTo(Number(ad.duration));
            void credit();
          }}
        />
      ) : (
        <EmptyState icon="tv" title={translate('VideoFailed')} text={translate('ComeBackSoon')} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1, gap: 2 },
});
