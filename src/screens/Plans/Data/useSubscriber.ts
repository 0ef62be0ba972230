import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { LineProfileEntry } from '#/api/dashboardApi';
import { findLine } from '#/hooks/findLine';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { sameNumber } from '#/utils/values';

interface Params {
  msisdn: string;
  /** Called when the screen has closed and the subscription of an own line has changed. */
  onRefreshAccount: (msisdn: string) => void;
  refreshProfiles: () => void;
  /** A favourite number and its line, which is nowhere else. */
  isFavourite: boolean;
  prepaidData: Pick<LineProfileEntry, 'data'>;
  /** Called with false when the screen of a favourite has closed. */
  endDataSubImmediately: (ended: boolean) => void;
}

/** The line whose data subscription a screen is about, and what the screen owes to its opener. */
export function useSubscriber() {
  const params = useParams<Params>();
  const { msisdn = '', isFavourite = false } = params;
  const lines = useAppSelector((state) => state.root.lineNumberProfile);
  const [favourite, setFavourite] = useState(params.prepaidData?.data);
  const hasChanged = useRef(false);

  const tellOpener = useEffectEvent(() => {
    if (isFavourite) return params.endDataSubImmediately?.(false);
    if (!hasChanged.current) return;
    params.onRefreshAccount?.(msisdn);
    params.refreshProfiles?.();
  });
  useEffect(() => () => tellOpener(), []);

  const own = lines.find(({ data }) => sameNumber(data?.msisdn, msisdn))?.data;
  return {
    msisdn,
    isFavourite,
    line: (isFavourite ? favourite : own) ?? undefined,
    /** The opener hears of a change once the screen has closed; a favourite is read again at once. */
    markChanged() {
      hasChanged.current = true;
      if (!isFavourite) return;
      void findLine(msisdn).then(setFavourite, () => setFavourite(undefined));
    },
  };
}
