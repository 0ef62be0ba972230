import type { SubscriberLine } from '#/api/dashboardApi';
import { lineView } from '#/utils/lineView';
import { rm } from '#/utils/values';
import { Figure, LineCard } from './LineCard';
import { PurchaseForm, type SegmentProps } from './PurchaseForm';

/** Tops up a prepaid line. */
export const TopUp = (props: SegmentProps) => (
  <PurchaseForm
    {...props}
    purchase="topUp"
    tx="TopUp"
    cards={props.lines.filter(({ userType }) => userType === 'PREPAID')}
    renderCard={(line) => <BalanceCard line={line} />}
  />
);

function BalanceCard({ line }: { line: SubscriberLine }) {
  const { plan, number, DA, MA } = lineView(line);
  return (
    <LineCard plan={plan} msisdn={number}>
      <Figure tx="PrepaidBalance" preset="heading">{`${rm(DA)} (DA)\n${rm(MA)} (MA)`}</Figure>
    </LineCard>
  );
}
