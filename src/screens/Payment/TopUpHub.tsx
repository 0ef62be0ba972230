import { useState } from 'react';

import { HeaderGradient } from '#/components/frames/headers';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { useEnclosing, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/store';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useText } from '#/hooks/useText';
import { reloadStaleLines } from '#/store/lines';
import { selectedLine } from '#/store/selectors';
import type { Params } from '#/utils/navigationService';
import { onceDrawn } from '#/utils/onceDrawn';
import { PayBill } from './PayBill';
import { SeasonPass } from './SeasonPass/SeasonPass';
import type { Handed } from './SegmentScreen';
import { ShareQuota } from './Share/ShareQuota';
import { TopUp } from './TopUp';
import { Validity } from './Validity/Validity';

const validity = 4;

/** By the number under which other screens ask for them. */
const segments = [
  { value: 0, tx: 'PayBill', Segment: PayBill },
  { value: 1, tx: 'TopUp', Segment: TopUp },
  { value: 2, tx: 'Share', Segment: ShareQuota },
  { value: 3, tx: 'SeasonPass', Segment: SeasonPass },
  { value: validity, tx: 'Validity', Segment: Validity },
] as const;

/** The tab in which a person pays for lines: a switch in the header, and the form it chooses. */
export function TopUpHub() {
  const translate = useText();
  const router = useRouter();
  const { params, setParams } = useEnclosing();
  const line = useAppSelector(selectedLine)?.data;
  const image = useAppSelector((state) => state.root.userProfileAvatar);
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const lines = profiles.flatMap(({ data }) => data ?? []);
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  const [shown, setShown] = useState({
    value: 0,
    handed: {} as Handed,
    selected,
    params: {} as Params,
    turn: 0,
  });

  /** Each start is a new form. */
  const start = (value: number, handed: Handed = {}) => {
    const turn = shown.turn + 1;
    setShown({ value, handed, selected, params, turn });
  };

  // What another screen asks for counts once; without it a visit finds the tab as it was left.
  const { subRoute, msisdn, favouriteAmount } = params;
  const asked = subRoute !== undefined || msisdn !== undefined;
  if (asked && params !== shown.params) {
    const value = Number(subRoute ?? shown.value);
    if (value === validity && line?.userType === 'POSTPAID') start(0);
    else if (segments[value]) {
      start(value, {
        msisdn: msisdn ? String(msisdn) : undefined,
        favouriteAmount: Math.max(0, Number(favouriteAmount) || 0),
      });
    } else setShown({ ...shown, params });
  } else if (selected !== shown.selected) {
    // Another line has been selected since. Where there was none, the lines have only come in late:
    // what was typed meanwhile stays.
    if (shown.selected) start(shown.value);
    else setShown({ ...shown, selected });
  }
  useOnChange(params, () => {
    const none = Object.fromEntries(Object.keys(params).map((key) => [key, undefined]));
    if (asked) onceDrawn(() => setParams(none));
  });

  useOnFocus(reloadStaleLines);

  // Only a prepaid line has a validity that can be bought.
  const hasPrepaid = lines.some(({ userType }) => userType === 'PREPAID');
  const offered = segments.filter(
    ({ value }) => value !== validity || hasPrepaid || value === shown.value,
  );
  const { Segment } = segments[shown.value]!;
  return (
    <Segment
      key={shown.turn}
      handed={shown.handed}
      lines={lines}
      header={
        <HeaderGradient
          topLeftIcon={{ image }}
          topLeftIconOnPress={() => router.open('AccountSetting')}
          topLeftText={line?.SubscriberInfo?.name?.toUpperCase()}
          below={
            <SegmentSwitch
              label={translate('Payments')}
              tone="dark"
              options={offered.map(({ value, tx }) => ({ value, label: translate(tx) }))}
              value={shown.value}
              onChange={start}
            />
          }
        />
      }
    />
  );
}
