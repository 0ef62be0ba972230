import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { LineProfileEntry } from '#/api/dashboardApi';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { readLine } from '#/store/readLine';
import { lineWith } from '#/store/selectors';

interface Params {
  msisdn: string;
  /** Called after the screen has closed, if the subscription of one of the user's own lines has changed. */
  onRefreshAccount: (msisdn: string) => void;
  refreshProfiles: () => void;
  /** `msisdn` is a favourite number. Its line comes in `prepaidData`, because the store does not have it. */
  isFavourite: boolean;
  prepaidData: Pick<LineProfileEntry, 'data'>;
  /** Called with false when the screen of a favourite has closed. */
  endDataSubImmediately: (ended: boolean) => void;
}

/**
 * Returns the line of a screen about data subscriptions. When the screen closes, the screen that opened it is
 * told about changes.
 */
export function useSubscriber() {
  const params = useParams<Params>();
  const { msisdn = '', isFavourite = false } = params;
  const own = useAppSelector((state) => lineWith(state, msisdn));
  const [favourite, setFavourite] = useState(params.prepaidData?.data);
  const hasChanged = useRef(false);

  const tellOpener = useEffectEvent(() => {
    if (isFavourite) return params.endDataSubImmediately?.(false);
    if (!hasChanged.current) return;
    params.onRefreshAccount?.(msisdn);
    params.refreshProfiles?.();
  });
  useEffect(() => () => tellOpener(), []);

  return {
    msisdn,
    isFavourite,
    line: (isFavourite ? favourite : own) ?? undefined,
    /**
     * Call this after a change. The opener is told when the screen closes; a favourite's line is read
     * again at once.
     */
    markChanged() {
      hasChanged.current = true;
      if (!isFavourite) return;
      void readLine(msisdn, 'account').then(setFavourite, () => setFavourite(undefined));
    },
  };
}
