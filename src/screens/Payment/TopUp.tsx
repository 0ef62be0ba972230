import type { SubscriberLine } from '#/api/dashboardApi';
import { NoLine } from '#/components/lists/NoLine';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { areLinesKnown } from '#/store/selectors';
import { lineView } from '#/utils/lineView';
import { CreditFigure, LineCard } from './LineCard';
import { PurchaseForm } from './PurchaseForm';
import type { SegmentProps } from './SegmentScreen';

export function TopUp(props: SegmentProps) {
  const router = useRouter();
  const isKnown = useAppSelector(areLinesKnown);
  return (
    <PurchaseForm
      {...props}
      purchase="topUp"
      tx="TopUp"
      cards={props.lines.filter(({ userType }) => userType === 'PREPAID')}
      renderCard={(line) => <BalanceCard line={line} />}
      noCards={isKnown ? undefined : <NoLine />}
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
