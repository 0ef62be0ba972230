import type { PlanChangeOffer, PlanChangeQuotation } from '#/api/planChangeApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { AppConstants } from '#/config/appConstants';
import { useParams } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { type Method, methods } from '#/utils/paymentMethods';
import { rm, sumOf } from '#/utils/values';
import { aboutLine } from './aboutLine';
import { ChangeSummary } from './ChangeSummary';
import { useChangePayment } from './useChangePayment';

interface Params {
  selectedPlan: PlanChangeOffer;
  selectedPayment: Method;
  quotation: PlanChangeQuotation;
}

/** What a postpaid line pays for another plan, in parts and in all, before it is paid. */
export const PlanTotal = aboutLine(({ line }) => {
  const { selectedPlan, selectedPayment = methods.card, quotation } = useParams<Params>();
  const translate = useText();
  const { pay, paying, order } = useChangePayment(line, selectedPayment);
  const plan = selectedPlan?.PlanInfo ?? '';
  const { amountDue, currentCommitment, deposit } = quotation ?? {};
  const total = sumOf(amountDue, currentCommitment, deposit);

  const proceed = () =>
    pay({
      purchase: 'changePlan',
      by: {
        ...order,
        actionKey: AppConstants.actionCodes.upgradeDowngradePlan,
        orderType: AppConstants.orderType.downgradeToPrepaid,
        description: [
          line.userType,
          `Upgrade/Downgrade Plan ${plan}`,
          `Purchase (${order.msisdn})`,
          `Amount Due = ${amountDue}`,
          `Current Plan Commitment = ${currentCommitment}`,
          `Advance Payment for Plan ${plan} = ${deposit}`,
          `Total = ${total}`,
        ].join('\n'),
        planCode: plan,
        gstAmount: 0,
      },
      words: {
        success: translate('UpgradeDowngradeIpaySuccessMessage', { plan }),
        button: 'Back',
      },
    });

  return (
    <Screen
      header={<Header tx="ChangePlanTotalPayment" />}
      busy={paying}
      footer={
        <Button
          tx="Proceed"
          icon="arrowRight"
          disabled={!plan || Number.isNaN(total)}
          onPress={proceed}
        />
      }
    >
      <ChangeSummary
        line={line}
        newPlan={plan}
        parts={[
          [translate('ChangePlanAmountDue'), rm(amountDue)],
          [translate('ChangePlanCurrentPlanCommitment'), rm(currentCommitment)],
          [translate('ChangePlanAdvancePaymentForPlan', { planName: plan }), rm(deposit)],
        ]}
        total={total}
      />
    </Screen>
  );
});
