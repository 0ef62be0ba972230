import { useState } from 'react';

import { HeaderGradient } from '#/components/headers';
import { SegmentSwitch } from '#/components/SegmentSwitch';
import { useEnclosing, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/store';
import { useOnChange } from '#/hooks/useOnChange';
import { useText } from '#/hooks/useText';
import { selectedLine } from '#/store/selectors';
import { PayBill } from './PayBill';
import type { Handed } from './PurchaseForm';
import { TopUp } from './TopUp';

/** By the number under which other screens ask for them. */
const segments = [
  { value: 0, tx: 'PayBill', Segment: PayBill },
  { value: 1, tx: 'TopUp', Segment: TopUp },
] as const;

/** The tab in which a person pays for lines: a switch in the header, and the form it chooses. */
export function TopUpHub() {
  const translate = useText();
  const router = useRouter();
  const { params, setParams } = useEnclosing();
  const name = useAppSelector(selectedLine)?.data?.SubscriberInfo?.name;
  const image = useAppSelector((state) => state.root.userProfileAvatar);
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const [shown, setShown] = useState({ value: 0, handed: {} as Handed, turn: 0 });

  // What another screen asks for counts once; without it a visit finds the tab as it was left.
  useOnChange(params, () => {
    const { subRoute, msisdn, favouriteAmount } = params;
    if (subRoute === undefined && msisdn === undefined) return;
    const wanted = Number(subRoute ?? shown.value);
    setShown({
      value: segments[wanted] ? wanted : 0,
      handed: {
        msisdn: msisdn ? String(msisdn) : undefined,
        favouriteAmount: Number(favouriteAmount) || 0,
      },
      turn: shown.turn + 1,
    });
    setParams(Object.fromEntries(Object.keys(params).map((key) => [key, undefined])));
  });

  const { Segment } = segments[shown.value]!;
  return (
    <Segment
      key={shown.turn}
      handed={shown.handed}
      lines={profiles.flatMap(({ data }) => data ?? [])}
      header={
        <HeaderGradient
          topLeftIcon={{ image }}
          topLeftIconOnPress={() => router.open('AccountSetting')}
          topLeftText={name?.toUpperCase()}
          below={
            <SegmentSwitch
              label={translate('Payments')}
              tone="dark"
              options={segments.map(({ value, tx }) => ({ value, label: translate(tx) }))}
              value={shown.value}
              onChange={(value) => setShown({ value, handed: {}, turn: shown.turn + 1 })}
            />
          }
        />
      }
    />
  );
}
