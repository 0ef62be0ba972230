import type { SubscriberLine } from '#/api/dashboardApi';
import { useRouter } from '#/hooks/navigation';
import { lineView } from '#/utils/lineView';
import { CreditFigure, LineCard } from './LineCard';
import { PurchaseForm } from './PurchaseForm';
import type { SegmentProps } from './SegmentScreen';

export function TopUp(props: SegmentProps) {
  const router = useRouter();
  return (
    <PurchaseForm
      {...props}
      purchase="topUp"
      tx="TopUp"
      cards={props.lines.filter(({ userType }) => userType === 'PREPAID')}
      renderCard={(line) => <BalanceCard line={line} />}
      aside={() => ({ tx: 'TopUpWithSoftpin', onPress: () => router.open('TopUpSoftpin') })}
    />
  );
}

function BalanceCard({ line }: { line: SubscriberLine }) {
  const { plan, number, DA, MA } = lineView(line);
  return (
    <LineCard plan={plan} msisdn={number}>
      <CreditFigure DA={DA} MA={MA} />
    </LineCard>
  );
}
