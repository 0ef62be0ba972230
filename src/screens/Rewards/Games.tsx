import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { gameApi, type GameEntry } from '#/api/gameApi';
import { Button, IconButton, Touchable } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { membersOnly } from '#/components/frames/membersOnly';
import { Screen } from '#/components/frames/Screen';
import { Carousel } from '#/components/lists/Carousel';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useRecord } from '#/hooks/useRecord';
import { useText } from '#/hooks/useText';
import { root } from '#/store/actions';
import { knownPerson } from '#/store/person';
import { accepted } from '#/utils/answers';
import { hasCode, isYes } from '#/utils/values';
import { AnimatedGradient } from './AnimatedGradient';
import { BottomPanel } from './BottomPanel';

/** The background colours behind the games, used in turn. */
const grounds = [
  ['#28313B', '#485461'],
  ['#2C3E50', '#151A1F'],
  ['#2D3436', '#000000'],
  ['#252525', '#000000'],
] as const;

/** How often the user can still play a game, and the token for the next time. */
interface Chances {
  total: number;
  token?: string;
}

function useChances(game: GameEntry | undefined) {
  const router = useRouter();
  const translate = useText();
  const list = usePagedList<Chances>(async () => {
    if (!game) return undefined;
    const user_id = (await knownPerson())?.id;
    const answer = await gameApi.getUnplayGamesList({ game_id: game.id, user_id });
    const isFound = hasCode(answer.code, 2022) && isYes(answer.status);
    const { data = [], unplay_game_info = [] } = isFound ? answer : {};
    const total = Number(unplay_game_info[0]?.total ?? 0);
    return { rows: [{ total, token: data[0]?.token }], more: false };
  }, game?.id);
  useListDialog(list, router.back, translate('Exit'));
  return { chances: list.rows[0], restart: list.restart };
}

export const Games = membersOnly('Games', 'your games', OwnGames);

/** The games in which the user can win something, and how often each can still be played. */
function OwnGames() {
  const router = useRouter();
  const translate = useText();
  const dispatch = useAppDispatch();
  const { width, height } = useWindowDimensions();
  const [selected, setSelected] = useState(0);
  const [open, setOpen] = useState(false);

  const { record, loading } = useRecord(
    async () => {
      const answer = await gameApi.getGameList({ status: '1' });
      accepted(answer, hasCode(answer.code, 7004) && isYes(answer.status));
      return answer.data ?? [];
    },
    { exit: translate('Exit') },
  );
  const games = record ?? [];
  const game = games[selected];
  const { chances, restart } = useChances(game);
  useOnOpen(() => void dispatch(root.updateUnplayedGameCount(0)));

  const play = () =>
    router.open('LuckyDraw', {
      gameData: { gameUrl: game?.url },
      gameToken: chances?.token,
      onRefresh: () => void restart(),
    });

  // High enough to show the button to play on a small phone, too.
  const low = Math.max(height - (width * 0.7 + 250), 200);
  const card = { width: width * 0.7, height: width * 0.7 + 30 };
  return (
    <Screen
      scroll={false}
      padded={false}
      busy={loading}
      header={
        <>
          <AnimatedGradient
            colors={grounds[selected % grounds.length]!}
            style={StyleSheet.absoluteFill}
          />
          <Header
            tx="Games"
            band="none"
            ink={colors.onNavy}
            right={
              <Button
                tx="Rewards"
                icon="gift"
                small
                preset="secondary"
                onPress={() => router.open('RewardStorage')}
                style={styles.rewards}
              />
            }
          />
        </>
      }
    >
      <View style={[styles.stage, { paddingBottom: low }]}>
        <Carousel
          label={translate('Games')}
          items={games}
          itemKey={({ id }) => id}
          share={0.75}
          gap={0}
          mostDots={0}
          index={selected}
          onSnap={setSelected}
          renderItem={({ name = '', media }, at) => (
            <Touchable
              label={name}
              onPress={() => {
                // The user can also tap the next game, which is only partly in view.
                setSelected(at);
                setOpen(true);
              }}
              style={[styles.card, at !== selected && styles.aside]}
            >
              <Picture source={media?.image} style={[styles.picture, card]} />
            </Touchable>
          )}
        />
        <View style={styles.arrows}>
          {([-1, 1] as const).map((step) => (
            <IconButton
              key={step}
              icon={step < 0 ? 'chevronLeft' : 'chevronRight'}
              label={step < 0 ? 'PreviousGame' : 'NextGame'}
              about={games[selected + step]?.name}
              color={colors.onNavy}
              disabled={!games[selected + step]}
              onPress={() => setSelected(selected + step)}
              style={styles.arrow}
            />
          ))}
        </View>
      </View>
      <BottomPanel
        low={low}
        high={height * 0.89}
        open={open}
        onChange={setOpen}
        label={translate('MoreDetail')}
      >
        <View style={styles.game}>
          <Text preset="title" role={game && 'heading'} numberOfLines={1}>
            {game?.name}
          </Text>
          <Button tx="PlayNow" disabled={!chances?.total || !chances.token} onPress={play} />
          <Text preset="strong">{`You got ${chances?.total ?? (record && !game ? 0 : '–')} chance`}</Text>
        </View>
        <ScrollView contentContainerStyle={styles.description}>
          <Text>{game?.description}</Text>
        </ScrollView>
      </BottomPanel>
    </Screen>
  );
}

const styles = StyleSheet.create({
  rewards: { borderRadius: radius.pill, marginRight: space.l },
  stage: { flex: 1, justifyContent: 'center' },
  card: { alignItems: 'center' },
  aside: { transform: [{ scale: 0.84 }] },
  picture: { borderRadius: radius.xl },
  arrows: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.s, padding: space.m },
  arrow: { borderRadius: radius.pill, backgroundColor: 'rgba(255, 255, 255, 0.15)' },
  game: { gap: space.m, paddingHorizontal: space.l, paddingBottom: space.m },
  description: { padding: space.l, paddingTop: 0, paddingBottom: space.xxl },
});
