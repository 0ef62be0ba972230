import { root } from '#/store/actions';
import type { LuckyDrawGameData } from '#/utils/queries';
import { useRouter } from './navigation';
import { useAppDispatch, useAppSelector } from './useAppStore';
import { useAsk } from './useAsk';
import { useText } from './useText';

/**
 * Offers the game that a purchase has won. Resolves to true when the user opens it, to false
 * when they leave it for later, and to undefined when there is no game to play. With
 * `instead` the game replaces the screen.
 */
export function useGameOffer() {
  const translate = useText();
  const router = useRouter();
  const ask = useAsk();
  const dispatch = useAppDispatch();
  const unplayed = useAppSelector((state) => state.root.unplayedGameCount);

  return async (gameData: Partial<LuckyDrawGameData> | undefined, instead = false) => {
    if (!gameData?.gameUrl || !gameData.code || !gameData.token) return undefined;
    const choice = await ask({
      title: translate('PlayGameTitle'),
      text: translate('PlayGameMessage'),
      buttons: [translate('PlayNow'), translate('Later')],
    });
    if (choice !== 0) {
      // The dashboards of the lines show this number.
      dispatch(root.updateUnplayedGameCount(unplayed + 1));
      return false;
    }
    if (instead) router.replace('LuckyDraw', { gameData });
    else router.open('LuckyDraw', { gameData });
    return true;
  };
}
