import { useState } from 'react';

import { dashboardApi, type LuckyDrawCampaign } from '#/api/dashboardApi';
import { useAppSelector } from '#/hooks/useAppStore';
import { knownPerson } from '#/store/person';
import { accountNumber } from '#/store/selectors';
import { isTurnedDown } from '#/utils/answers';
import { hasCode, isYes } from '#/utils/values';

/** The state of the draw, with the texts of its result. */
export type DrawFace =
  | { name: 'claim' | 'playing' | 'error' | 'unknown' }
  | { name: 'win'; text: string }
  | { name: 'noWin'; motivation: string; text: string };

export interface LuckyDrawPopUpState {
  campaign?: LuckyDrawCampaign;
  open: boolean;
  face: DrawFace;
}

const suspense = 1500;
const claim: DrawFace = { name: 'claim' };

type Played = Awaited<ReturnType<typeof dashboardApi.redeemPopUpLuckyDraw>>;

function faceOf({ code, status, message, data }: Played): DrawFace {
  const text = String(message ?? '');
  if (hasCode(code, 3034) && status && typeof data === 'object') {
    return { name: 'win', text: `${text} ${data.data.reward}` };
  }
  if (hasCode(code, 3036) && status && typeof data === 'string') {
    return { name: 'noWin', motivation: data, text };
  }
  return { name: 'error' };
}

/** Offers a lucky draw and plays it. */
export function useLuckyDraw() {
  const msisdn = useAppSelector(accountNumber);
  const [draw, setDraw] = useState<LuckyDrawPopUpState>({ open: false, face: claim });
  const show = (face: DrawFace) => setDraw((current) => ({ ...current, face }));

  /** Opens the draw if there is one. Resolves to false if there is none. */
  const offer = async () => {
    const user_id = (await knownPerson())?.id;
    const answer = await dashboardApi.getPopUpLuckyDraw({ user_id }).catch(() => undefined);
    const campaign = hasCode(answer?.code, 3029) && isYes(answer?.status) && answer?.data?.[0];
    if (!campaign) return false;
    setDraw({ campaign, open: true, face: claim });
    return true;
  };

  const play = async () => {
    if (!draw.campaign || draw.face.name !== 'claim') return;
    show({ name: 'playing' });
    try {
      const user_id = (await knownPerson())?.id;
      const request = { user_id, campaign_id: draw.campaign.id, msisdn };
      const answer = await dashboardApi.redeemPopUpLuckyDraw(request);
      await new Promise((resolve) => setTimeout(resolve, suspense));
      show(faceOf(answer));
    } catch (failure) {
      // Without an answer, the draw may have been played, and there may be a prize.
      show({ name: isTurnedDown(failure) ? 'error' : 'unknown' });
    }
  };

  const close = () => setDraw((current) => ({ ...current, open: false }));
  return { draw, offer, play, close };
}
