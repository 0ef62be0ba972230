import type { SubscriberLine } from '#/api/dashboardApi';
import { useText } from '#/hooks/useText';
import { CreditFigure, Figure, LineCard } from '#/screens/Payment/LineCard';
import { lineView } from '#/utils/lineView';

/** Shows the prepaid line of a data subscription, with the balances that can pay for it. */
export function SubscriberCard({ line }: { line: SubscriberLine }) {
  const translate = useText();
  const { plan, number, DA, MA, data } = lineView(line);
  const left = line.SeasonPass?.data == null ? '–' : data.value;
  return (
    <LineCard plan={plan} msisdn={number}>
      <CreditFigure DA={DA} MA={MA} />
      <Figure tx="SeasonPassDataavailable" preset="strong">{`${left} ${translate('GB')}`}</Figure>
    </LineCard>
  );
}
