import { useState } from 'react';

import { planChangeApi, type PlanChangeOffer, type PlanChangeQuotation } from '#/api/planChangeApi';
import { Button } from '#/components/Button';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { AppConstants } from '#/config/appConstants';
import { useParams } from '#/hooks/navigation';
import { atGateway } from '#/hooks/payments/ways';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { dataOf } from '#/utils/answers';
import { type Method, methodsFor } from '#/utils/paymentMethods';
import { rm, sumOf } from '#/utils/values';
import { aboutLine } from './aboutLine';
import { ChangeSummary } from './ChangeSummary';
import { useChangePayment } from './useChangePayment';

interface Params {
  selectedPlan: PlanChangeOffer;
  selectedPayment: Method;
  ipay88Payload: { changePlanQuotation: PlanChangeQuotation };
}

/** A quotation may lack an amount. The payment page names the sum. */
const known = (amount = NaN) => (Number.isNaN(Number(amount)) ? '–' : amount);

/** Shows what a new plan costs a postpaid line, and takes the payment. */
export const PlanTotal = aboutLine(({ line }) => {
  const { selectedPlan, selectedPayment, ipay88Payload } = useParams<Params>();
  const translate = useText();
  const plan = selectedPlan?.PlanInfo ?? '';
  const [quotation, setQuotation] = useState(ipay88Payload?.changePlanQuotation);
  // After an unclear payment, the line may owe nothing any more, so its costs are unknown until they are read.
  const [readAgain, reading] = useTask(
    async () => {
      setQuotation(undefined);
      const request = { msisdn: line.msisdn, planCode: plan };
      setQuotation(dataOf(await planChangeApi.upgradeDowngradePlanImeChangePlanQuotation(request)));
    },
    { reads: true, onFailure: 'retryLost' },
  );
  const { pay, paying, order, leave, method, setMethod } = useChangePayment(line, {
    chosen: selectedPayment,
    onUnclear: readAgain,
  });
  const { amountDue, currentCommitment, deposit } = quotation ?? {};
  const total = sumOf(amountDue, currentCommitment, deposit);

  const proceed = () => {
    const purchase = {
      ...order,
      actionKey: AppConstants.actionCodes.upgradeDowngradePlan,
      // For an upgrade, too: the service has one type for both.
      orderType: AppConstants.orderType.downgradeToPrepaid,
      description: [
        line.userType,
        `Upgrade/Downgrade Plan ${plan}`,
        `Purchase (${order.msisdn})`,
        `Amount Due = ${known(amountDue)}`,
        `Current Plan Commitment = ${known(currentCommitment)}`,
        `Advance Payment for Plan ${plan} = ${known(deposit)}`,
        `Total = ${known(total)}`,
      ].join('\n'),
      planCode: plan,
      gstAmount: 0,
    };
    return pay({
      by: atGateway(purchase, { purchase: 'changePlan' }),
      lines: [order.msisdn],
      success: translate('UpgradeDowngradeIpaySuccessMessage', { plan }),
      button: 'Back',
      after: leave,
    });
  };

  return (
    <Screen
      header={<Header tx="ChangePlanTotalPayment" />}
      busy={paying || reading}
      footer={
        <Button
          tx="Proceed"
          icon="arrowRight"
          disabled={!plan || method === undefined}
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
      <MethodSelect value={method} onChange={setMethod} offers={methodsFor({})} />
    </Screen>
  );
});
