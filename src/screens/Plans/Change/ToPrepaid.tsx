import { useState } from 'react';

import { type LuloPlanOffer, planChangeApi } from '#/api/planChangeApi';
import { Button } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { Text } from '#/components/Text';
import { AppConfig } from '#/config/appConfig';
import { AppConstants } from '#/config/appConstants';
import { useParams } from '#/hooks/navigation';
import { atGateway, directly } from '#/hooks/payments/ways';
import { listFailure, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { dataOf } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { methodsFor } from '#/utils/paymentMethods';
import { rm } from '#/utils/values';
import { aboutLine } from './aboutLine';
import { ChangeSummary } from './ChangeSummary';
import { useChangePayment } from './useChangePayment';

const requested = `You have successfully requested to switch to ORVIA Prepaid. Your current plan will be changed to ORVIA Prepaid within 1 hour. Your may experience service disruption. Call ${AppConfig.careLine} if you need more info.`;

/** Moves a postpaid line to prepaid, once it has paid what it owes. */
export const ToPrepaid = aboutLine(({ line }) => {
  // The operator's ordinary prepaid plan has no name.
  const { name } = useParams<{ selectedPlan: Partial<LuloPlanOffer> }>().selectedPlan ?? {};
  const translate = useText();
  const [consent, ...terms] = translate('DowngradeToPrepaidTnC').split('\n\n');
  const [agreed, setAgreed] = useState(false);
  const { msisdn } = line;

  /** How many payments were unclear. After each, the line may owe nothing any more, so its costs are read anew. */
  const [unclear, setUnclear] = useState(0);
  const quotations = usePagedList(async () => {
    const request = planChangeApi.downgradeToPrepaidQuotation({ msisdn, planInfo: name });
    return { rows: [dataOf(await request)], more: false };
  }, unclear);
  const quotation = quotations.rows[0];
  // Known costs stay after a refused order. If they can't be read again, only the page says so.
  const failure = quotation || quotations.busy ? undefined : quotations.failure;
  useListDialog({ ...quotations, failure }, undefined, translate('Cancel'));

  const { pay, paying, order, leave, method, setMethod } = useChangePayment(line, {
    reload: () => quotations.restart(),
    onUnclear: () => setUnclear(unclear + 1),
  });

  const { OutstandingAmount: due, ActualOutstandingAmount: owed } = quotation ?? {};
  const choosesMethod = Number(due) > 0;

  const downgrade = {
    ...order,
    actionKey: AppConstants.actionCodes.downgradeToPrepaid,
    orderType: AppConstants.orderType.downgradeToPrepaid,
    description: `${line.userType} Downgrade to Prepaid (${msisdn})\nAmount Due = ${owed}\nTotal = ${owed}`,
    gstAmount: 0,
  } as const;

  const change = () => {
    const request = { ...downgrade, planInfo: name };
    const by = directly(() => planChangeApi.downgradeToPrepaidCreateOrder(request));
    return pay({ by, lines: [msisdn], success: requested, button: 'Back', after: leave });
  };

  const proceed = async () => {
    if (Number(owed) >= 1) {
      const payment = { ...downgrade, paymentMethods: order.paymentMethod, planCode: name };
      const by = atGateway(payment, { purchase: 'downgradeToPrepaid' });
      const success = translate('DowngradeToPrepaidSuccessMessage');
      return pay({ by, lines: [msisdn], success, button: 'Back', after: leave });
    }
    const pressed = await ask({
      kind: 'warning',
      title: translate('Warning'),
      text: translate('DowngradeToPrepaidConfirmation'),
      buttons: [translate('Proceed'), translate('Cancel')],
    });
    if (pressed === 0) await change();
  };

  return (
    <Screen
      header={<Header tx="ChangePlanTotalPayment" />}
      busy={quotations.busy || paying}
      footer={
        <Button
          tx="Proceed"
          icon="arrowRight"
          disabled={!quotation || !agreed || (choosesMethod && method === undefined)}
          onPress={proceed}
        />
      }
    >
      {quotation && (
        <ChangeSummary
          line={line}
          newPlan={name ?? 'PREPAID'}
          parts={[[translate('ChangePlanAmountDue'), rm(due)]]}
          total={due}
        />
      )}
      {quotations.failed && (
        <LoadFailed text={listFailure(quotations)} onRetry={() => void quotations.retry()} />
      )}
      {choosesMethod && (
        <MethodSelect value={method} onChange={setMethod} offers={methodsFor({})} />
      )}
      <CheckBox label={consent!} checked={agreed} onChange={setAgreed}>
        <Text>{consent}</Text>
      </CheckBox>
      {terms.map((term) => (
        <Text key={term} preset="small">
          {term}
        </Text>
      ))}
    </Screen>
  );
});
