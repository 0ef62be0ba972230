/*
 * Lists the rewards won in games, page by page, and claims one for the selected line once the user
 * has confirmed it. `read` serves twice: it feeds the paged list, and it looks for the reward
 * among the claimed ones when `orRecorded` calls for that check. After each attempt the lines and
 * the list are read again, whatever the outcome. The button's state comes from the rows and not
 * from a local flag, so it changes when fresh rows arrive.
 */
import { StyleSheet, View } from 'react-native';

import { gameApi, type GameReward } from '#/api/gameApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { membersOnly } from '#/components/frames/membersOnly';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { radius, space } from '#/components/theme';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useLargeType } from '#/hooks/useLargeType';
import { findRow, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { EmptyListIllustration } from '#/images/Illustrations';
import { refreshLines } from '#/store/lines';
import { knownPerson } from '#/store/person';
import { accepted, made, orRecorded, Refusal } from '#/utils/answers';
import { toBase64 } from '#/utils/base64';
import { ask } from '#/utils/dialog';
import { refusalText } from '#/utils/messages';
import { hasCode, isYes, sameNumber } from '#/utils/values';

/**
 * Compares strictly with the number 1, so a reward without a `user` still counts as unclaimed.
 */
const isClaimed = ({ user }: GameReward) => user?.is_claimed === 1;

/** The kind and the amount of a reward, as the service expects them. */
function quotaIn({ reward }: GameReward) {
  const { reward_item_type, reward_item_value = '' } = reward?.reward_item_detail ?? {};
  const kind = reward_item_type?.toLowerCase() ?? '';
  // A type of 'Data' with a value of 500 gives `{ data: toBase64('500') }`. Another type gives an
  // empty object, which adds no field when it is spread into the request.
  return /^(data|voice|sms)$/.test(kind) ? { [kind]: toBase64(String(reward_item_value)) } : {};
}

export const RewardStorage = membersOnly('RewardStorage', 'your rewards', OwnStorage);

/** The rewards that the user has won in games. The selected line gets a reward when the user claims it. */
function OwnStorage() {
  const { gameId } = useParams<{ gameId: number | string }>();
  const translate = useText();
  const success = useSuccess();
  const isLarge = useLargeType();
  const access_token = useAppSelector((state) => state.auth.token?.accessToken);
  const msisdn = useAppSelector((state) => state.root.selectedMsisdn);

  // Returns `undefined` for code 2027, which is not the same as an answer with no rows. The page
  // number is sent from the second page on, since spreading `false` adds nothing.
  const read = async (page: number) => {
    const user_id = toBase64(String((await knownPerson())?.id));
    const answer = await gameApi.getUserGameRewards({ user_id, ...(page > 1 && { page }) });
    const { code, status, data, meta } = answer;
    if (hasCode(code, 2027)) return undefined;
    accepted(answer, hasCode(code, 2026));
    // On page 2 with a `last_page` of 3 there is more. Without `meta` the comparison is with NaN,
    // which is false, so the paging ends.
    return { rows: (isYes(status) && data) || [], more: page < Number(meta?.last_page) };
  };
  const list = usePagedList<GameReward>(read);
  useListDialog(list);
  // The filter works on the rows read so far, while the paging still runs over the rewards of all
  // games. A few matches therefore don't mean that the last page has been reached.
  const rows = gameId ? list.rows.filter(({ game }) => sameNumber(game?.id, gameId)) : list.rows;

  const [claim, claiming] = useTask(async (won: GameReward) => {
    const answer = await ask({
      title: translate('Confirm'),
      text: `${translate('ClaimRewardConfirm')}\n\n${msisdn}`,
      buttons: [translate('Yes'), translate('No')],
    });
    // The answer is the position of the button in `buttons`, so changing their order would change
    // which one claims.
    if (answer !== 0) return;
    const request = {
      msisdn: toBase64(String(msisdn)),
      access_token,
      id: toBase64(String(won.user_game_reward_id)),
      ...quotaIn(won),
    };
    // The request starts here but isn't awaited: the pending result goes to `orRecorded` below.
    // Both the code and the inner `data.status` must confirm the claim.
    const claimed = made(
      gameApi.addSeasonPass(request),
      ({ code, data }) => hasCode(code, 24264) && isYes(data?.status),
      (answer) => new Refusal(refusalText(answer)),
    );
    // Finding the same id isn't enough, because an unclaimed reward is in the list too. It must
    // also be marked as claimed.
    const isDone = (one: GameReward) =>
      one.user_game_reward_id === won.user_game_reward_id && isClaimed(one);
    // The list is read again also after a refusal: another phone may have claimed the reward.
    await orRecorded(claimed, () => findRow(read, isDone)).finally(() => {
      // Neither reading is awaited, so the message of success doesn't wait for them. A failure
      // still passes through `finally` and skips that message.
      void refreshLines();
      void list.restart();
    });
    await success('ClaimRewardSuccess', 'Back');
  });

  return (
    <ListScreen
      tx="RewardStorage"
      list={{ ...list, rows }}
      busy={claiming}
      ended="ReachedEnd"
      rowKey={({ user_game_reward_id }, at) => String(user_game_reward_id ?? at)}
      row={(won) => {
        const claimed = isClaimed(won);
        return (
          <Card style={styles.row}>
            <Picture source={won.reward?.media?.image} fit="contain" style={styles.picture} />
            <View style={[styles.texts, isLarge && styles.wide]}>
              <Text preset="strong">{won.reward?.name}</Text>
              <Text preset="small">{won.created_at}</Text>
            </View>
            <Button
              tx={claimed ? 'Claimed' : 'Claim'}
              small
              preset={claimed ? 'secondary' : 'primary'}
              disabled={claimed || !msisdn}
              onPress={() => void claim(won)}
            />
          </Card>
        );
      }}
      empty={
        <EmptyState
          picture={EmptyListIllustration}
          title={translate('NothingHere')}
          text={translate('RewardsEmptyMessage')}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  picture: { width: 64, height: 64, borderRadius: radius.m },
  texts: { flex: 1, gap: space.xs },
  // Leaves no room beside it for the button, which is then drawn below.
  wide: { flexBasis: '60%' },
});
