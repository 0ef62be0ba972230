import { useEffect, useEffectEvent, useRef } from 'react';

import { WebPage } from '#/components/frames/WebPage';
import { AppConfig } from '#/config/appConfig';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAsk } from '#/hooks/useAsk';
import { useText } from '#/hooks/useText';
import { hearResult, tellResult } from '#/utils/gameResult';
import { convertType, type LuckyDrawGameData } from '#/utils/queries';

interface Params {
  gameData: Partial<LuckyDrawGameData>;
  /** The token for playing, if `gameData` has none. */
  gameToken: string;
  /** Called when the game has closed. */
  onRefresh: (closed: { refresh: true }) => void;
}

/** Returns the address of a game, with the token for playing it. */
export function gameAddress({ gameData, gameToken }: Partial<Params>) {
  const page = convertType(gameData?.gameUrl) ?? AppConfig.gameUrl;
  const token = convertType(gameData?.token) ?? gameToken ?? null;
  return `${page.trim()}?token=${token}`;
}

/** A game of the operator. */
export function LuckyDraw() {
  const { onRefresh, ...game } = useParams<Params>();
  const router = useRouter();
  const translate = useText();
  const ask = useAsk();
  const ended = useRef(false);

  /** The result may arrive twice: from the game's page, and as a link that the phone opens. */
  const end = useEffectEvent(async (isWon: boolean) => {
    if (ended.current) return;
    ended.current = true;
    if (!isWon) return router.back();
    const answer = await ask({
      kind: 'success',
      title: translate('Success'),
      text: translate('LuckyDrawWinMessage'),
      buttons: [translate('ClaimNow'), translate('Later')],
    });
    if (answer === 0) router.replace('RewardStorage');
    else router.back();
  });
  const close = useEffectEvent(() => onRefresh?.({ refresh: true }));

  useEffect(() => {
    const stop = hearResult((isWon) => void end(isWon));
    return () => {
      stop();
      close();
    };
  }, []);

  return (
    <WebPage
      tx="LuckyDraw"
      band="none"
      address={gameAddress(game)}
      mayOpen={(link) => !tellResult(link)}
      onMessage={tellResult}
    />
  );
}
