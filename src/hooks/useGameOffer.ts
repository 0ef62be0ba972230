import type { LuckyDrawGameData } from '#/utils/queries';
import { ask } from './dialog';
import { useRouter } from './navigation';
import { useText } from './useText';

/** Offers the game that a purchase has won, if it has won one that can be played. */
export function useGameOffer() {
  const translate = useText();
  const router = useRouter();

  return async (gameData: Partial<LuckyDrawGameData> | undefined) => {
    if (!gameData?.gameUrl || !gameData.code || !gameData.token) return;
    const choice = await ask({
      title: translate('PlayGameTitle'),
      text: translate('PlayGameMessage'),
      buttons: [translate('PlayNow'), translate('Later')],
    });
    if (choice === 0) router.open('LuckyDraw', { gameData });
  };
}
