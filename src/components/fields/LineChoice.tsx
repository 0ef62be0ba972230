import type { ReactNode } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Carousel } from '#/components/lists/Carousel';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { sameNumber } from '#/utils/values';

/**
 * The line among these that is chosen: the one that the person has swiped to, by its number, since the
 * list may change meanwhile; before that the line selected on the dashboard, else the first.
 */
export function useChosenLine(
  lines: SubscriberLine[],
  picked: SubscriberLine['msisdn'] | undefined,
) {
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  return lines.find(({ msisdn }) => sameNumber(msisdn, picked ?? selected)) ?? lines[0];
}

interface Props {
  lines: SubscriberLine[];
  value?: SubscriberLine;
  onChange: (line: SubscriberLine) => void;
  renderCard: (line: SubscriberLine) => ReactNode;
}

/** The person's lines as cards; the one in view is the one that counts. */
export function LineChoice({ lines, value, onChange, renderCard }: Props) {
  const translate = useText();
  const at = lines.findIndex(({ msisdn }) => sameNumber(msisdn, value?.msisdn));
  return (
    <Carousel
      label={translate('LineAccount')}
      items={lines}
      itemKey={({ msisdn }) => msisdn}
      renderItem={renderCard}
      index={Math.max(0, at)}
      onSnap={(next) => lines[next] && onChange(lines[next])}
    />
  );
}
