import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { translate } from '#/i18n/i18n';
import { refreshDetails } from '#/store/lines';
import { withoutAmounts } from '#/store/lineTable';
import { NotALine, readLine } from '#/store/readLine';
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
  /** The line of somebody else. Undefined until it has been read, null if the number is no line of the operator. */
  const [other, setOther] = useState<SubscriberLine | null | undefined>(
    params.prepaidData?.data ?? undefined,
  );
  const line = own ?? other ?? undefined;
  const hasChanged = useRef(false);

  const tellOpener = useEffectEvent(() => {
    if (isFavourite) return params.endDataSubImmediately?.(false);
    if (!hasChanged.current) return;
    params.onRefreshAccount?.(msisdn);
    params.refreshProfiles?.();
  });
  useEffect(() => () => tellOpener(), []);

  /** Reads the line with its data subscription. */
  const read = async () => {
    if (own) {
      if (await refreshDetails(msisdn)) return;
      throw new Error(translate('FailedToRetrieveSubscriberProfile'));
    }
    try {
      const found = await readLine(msisdn, 'account', () => other ?? undefined);
      setOther({ ...found, DataBalance: found.DataBalance ?? null });
    } catch (failure) {
      if (!(failure instanceof NotALine)) throw failure;
      setOther(null);
    }
  };

  return {
    msisdn,
    /** A link may have opened the screen for a number that is not one of the user's lines. */
    isFavourite: isFavourite || !own,
    line,
    isNoLine: !own && other === null,
    read,
    /** Call this after a change, also after one that may have been made. The opener is told when the screen closes. */
    markChanged() {
      hasChanged.current = true;
      setOther((known) => known && withoutAmounts(known, true));
      if (line) void read().catch(() => {});
    },
  };
}
