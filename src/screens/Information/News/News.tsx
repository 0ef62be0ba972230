/*
 * Shows one item in full, starting with whatever the opener passed and replacing it once the item
 * has been loaded by its id. Until there is an item, the screen shows the busy state, a failure
 * with a retry, or an empty state. For a happy-hour item, the buy button leads through the line
 * picker to `buy` of useHappyHour, which works on the item currently held in state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dashboardApi, type NewsItem } from '#/api/dashboardApi';
import { Button, IconButton } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { Markup } from '#/components/Markup';
import { WholePicture } from '#/components/pictures/WholePicture';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { followLink } from '#/hooks/openOutside';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { NoContentIllustration } from '#/images/Illustrations';
import { isSignedIn } from '#/store/selectors';
import { dateParserDigit } from '#/utils/dates';
import { signInFirst } from '#/utils/signInFirst';
import { hasCode, sameNumber } from '#/utils/values';
import { LinePickerModal } from './LinePickerModal';
import { useHappyHour } from './useHappyHour';

interface Params {
  /**
   * Null when the opener has nothing to look up; the screen then relies on `object` alone and
   * sends no request.
   */
  id: string;
  /** The item as the opener has it. Shown until the full item has loaded. */
  object: NewsItem;
}

/** A piece of news or a promotion. */
export function News() {
  const { id, object } = useParams<Params>();
  const translate = useText();
  const router = useRouter();
  // Keeps an `object` that belongs to another item off the screen. With the id 7 and an object
  // whose id is 12, `item` starts undefined and the page waits for the answer.
  const isMeant = id == null || sameNumber(object?.id, id);
  const [item, setItem] = useState(isMeant ? object : undefined);
  // Without an id no request will settle the matter, so a missing object shows the empty state at
  // once.
  const [isGone, setGone] = useState(id == null);
  const [failure, setFailure] = useState<string>();
  const [choosing, setChoosing] = useState(false);
  const signedIn = useAppSelector(isSignedIn);
  const { buy, buying } = useHappyHour(item);

  // Runs only with an id: the call on opening checks for it, and the retry button needs a
  // `failure`, which only this task sets. That is why `id!` holds.
  const [load, loading] = useTask(
    async () => {
      setFailure(undefined);
      const { code, data } = await dashboardApi.NewsPromotionSpecific({ id: id! });
      // Three outcomes: 16003 with data replaces the item, another code means there is nothing to
      // show, and an answer without a code counts as a failure that can be retried. The last two
      // change the page only while `item` is undefined, so an item from the opener stays visible.
      if (hasCode(code, 16003) && data) setItem(data);
      else if (code) setGone(true);
      else throw new Error();
    },
    { reads: true, onFailure: setFailure },
  );
  useOnOpen(() => {
    if (id != null) void load();
  });

  if (!item) {
    return (
      <Screen header={<Header band="none" />} busy={loading}>
        {failure && !loading && <LoadFailed text={failure} onRetry={() => void load()} />}
        {isGone && (
          <EmptyState
            picture={NoContentIllustration}
            title={translate('Nothinghere')}
            text={translate('NoUpdatesYet')}
          />
        )}
      </Screen>
    );
  }

  const { title, createdAt, image, url, description = '', isHappyHour } = item;
  // A signed-out user is sent to sign in and the picker stays closed, because a purchase needs a
  // line and a session token.
  const choose = () => (signedIn ? setChoosing(true) : signInFirst());
  return (
    <Screen header={<Header band="none" />} busy={buying}>
      <View style={styles.head}>
        <Text preset="title" role="heading">
          {title}
        </Text>
        <View style={styles.row}>
          <Text preset="small">{createdAt ? dateParserDigit(createdAt) : ''}</Text>
          {isHappyHour === 1 && <Button tx="BuyNow" small onPress={choose} />}
        </View>
      </View>
      {image && (
        <View>
          <WholePicture source={image} />
          {url && (
            <IconButton
              icon="globe"
              label="MoreDetail"
              onPress={() => void followLink(url)}
              style={styles.link}
            />
          )}
        </View>
      )}
      <Markup html={description} />
      {item.mobileDeeplinkScreen != null && (
        <Button text="Close" preset="secondary" small onPress={router.back} />
      )}
      <LinePickerModal
        open={choosing}
        onClose={() => setChoosing(false)}
        onSelect={(msisdn) => {
          // The picker closes first, since `buy` goes on to open a dialog of its own.
          setChoosing(false);
          void buy(msisdn);
        }}
      />
    </Screen>
  );
}

/**
 * `link` is positioned against the View around the picture, which puts the button in the picture's
 * top right corner.
 */
const styles = StyleSheet.create({
  head: { gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  link: {
    position: 'absolute',
    top: space.s,
    right: space.s,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
});
