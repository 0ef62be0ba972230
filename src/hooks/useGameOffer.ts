import { root } from '#/store/actions';
import type { LuckyDrawGameData } from '#/utils/queries';
import { ask } from '#/utils/dialog';
import { useRouter } from './navigation';
import { useAppDispatch, useAppSelector } from './store';
import { useText } from './useText';

/**
 * Offers the game that a purchase has won, if it has won one that can be played: yes when the person goes
 * there, no when they leave it for later. With `instead` the game takes the place of the screen.
 */
export function useGameOffer() {
  const translate = useText();
  const router = useRouter();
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
      // The line dashboards tell of it from now on.
      dispatch(root.updateUnplayedGameCount(unplayed + 1));
      return false;
    }
    if (instead) router.replace('LuckyDraw', { gameData });
    else router.open('LuckyDraw', { gameData });
    return true;
  };
}
