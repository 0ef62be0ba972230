import { useState } from 'react';

import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { HeaderGradient } from '#/components/frames/headers';
import { segment } from '#/config/topUpSegments';
import { useEnclosing, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useText } from '#/hooks/useText';
import { cardLines, reloadStaleLines } from '#/store/lines';
import { areLinesKnown, selectedLine, userPicture } from '#/store/selectors';
import { onceDrawn } from '#/utils/onceDrawn';
import { sameNumber } from '#/utils/values';
import { isAsked, nextSegment, type Shown } from './nextSegment';
import { PayBill } from './PayBill';
import { SeasonPass } from './SeasonPass/SeasonPass';
import { ShareQuota } from './Share/ShareQuota';
import { TopUp } from './TopUp';
import { ValidityExtension } from './Validity/ValidityExtension';

/** `value` is also the position in this list. */
const segments = [
  { value: segment.payBill, tx: 'PayBill', Segment: PayBill },
  { value: segment.topUp, tx: 'TopUp', Segment: TopUp },
  { value: segment.share, tx: 'Share', Segment: ShareQuota },
  { value: segment.seasonPass, tx: 'SeasonPass', Segment: SeasonPass },
  { value: segment.validity, tx: 'Validity', Segment: ValidityExtension },
] as const;

/** The tab in which the user pays for lines. The switch in the header selects the form. */
export function TopUpHub() {
  const translate = useText();
  const router = useRouter();
  const { params, setParams } = useEnclosing();
  const line = useAppSelector(selectedLine);
  const image = useAppSelector(userPicture);
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const lines = profiles.flatMap(({ data }) => data ?? []);
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  const [kept, setShown] = useState<Shown>({
    value: segment.payBill,
    handed: {},
    selected,
    params: {},
    turn: 0,
  });
  const hadCard = cardLines(profiles).some(({ data }) => sameNumber(data?.msisdn, kept.selected));
  const shown = nextSegment(kept, { params, selected, line, hadCard });
  if (shown !== kept) setShown(shown);
  const open = (value: number) => setShown({ ...shown, value, handed: {}, turn: shown.turn + 1 });

  useOnChange(params, () => {
    const none = Object.fromEntries(Object.keys(params).map((key) => [key, undefined]));
    if (isAsked(params)) onceDrawn(() => setParams(none));
  });

  useOnFocus(reloadStaleLines);

  // Only a prepaid line can extend its validity. While the lines are unknown, one of them may be prepaid.
  const isKnown = useAppSelector(areLinesKnown);
  const mayExtend = !isKnown || lines.some(({ userType }) => userType === 'PREPAID');
  const offered = segments.filter(
    ({ value }) => value !== segment.validity || mayExtend || value === shown.value,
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
              height={50}
              slide={60}
              options={offered.map(({ value, tx }) => ({ value, label: translate(tx) }))}
              value={shown.value}
              onChange={open}
            />
          }
        />
      }
    />
  );
}
