import { useEffect, useEffectEvent, useRef } from 'react';

import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { NoLine } from '#/components/lists/NoLine';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { areLinesKnown, selectedLine } from '#/store/selectors';
import { onceDrawn } from '#/utils/onceDrawn';
import { sameNumber } from '#/utils/values';
import { useChangePlan } from '../Plans/Change/useChangePlan';
import { AccountPage } from './AccountPage';
import { AccountScreen } from './AccountScreen';

interface Params {
  /** The line, or only its number when a link opens the page. By default the selected line. */
  msisdn: SubscriberLine | string;
  action: string;
}

/** The account of one of the user's lines. */
export function LineAccount() {
  const params = useParams<Params>();
  const translate = useText();
  const lines = useAppSelector((state) => state.root.lineNumberProfile);
  const selected = useAppSelector(selectedLine);
  const isKnown = useAppSelector(areLinesKnown);

  const asked = params.msisdn ?? selected;
  const number = typeof asked === 'object' ? asked.msisdn : asked;
  const entry = lines.find(({ data }) => sameNumber(data?.msisdn, number));
  usePlanChange(entry, params);

  if (entry?.data) return <AccountPage key={String(number)} entry={entry} line={entry.data} />;
  // While the lines are loading, the head already has its final height.
  if (!isKnown || !lines[0]?.data) {
    return (
      <AccountScreen name="–" plan="–" number={String(number ?? '–')}>
        <NoLine />
      </AccountScreen>
    );
  }
  return (
    <Screen header={<Header tx="AccountBalance" />}>
      <EmptyState icon="sim" title={translate('MsisdnBelongs')} />
    </Screen>
  );
}

/** Opens the change of plan when a link asks for it: once, not again when the user comes back. */
function usePlanChange(entry: LineProfileEntry | undefined, params: Partial<Params>) {
  const changePlan = useEffectEvent(useChangePlan());
  const followed = useRef<Partial<Params>>(undefined);
  const line = entry?.data;

  useEffect(() => {
    if (!line || params.action !== 'ChangePlans' || followed.current === params) return;
    // A page that opens another one before it is drawn is made anew, and would do it again.
    return onceDrawn(() => {
      followed.current = params;
      changePlan(line);
    });
  }, [line, params]);
}
