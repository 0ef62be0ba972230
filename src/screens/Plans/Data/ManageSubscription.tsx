/*
 * Shows the data balance of a line, read again when the screen gets focus, and lets the user end
 * the subscription behind it. The balance has three states that choose the view: an object shows
 * the figure, null means that there is no subscription, and undefined means that nothing has been
 * read. Ending runs from a confirmation to a direct request inside pay, which shares reload and
 * markChanged with the reading side.
 */
import { dataPlanApi } from '#/api/dataPlanApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { Text } from '#/components/Text';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { directly } from '#/hooks/payments/ways';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { dateParser } from '#/utils/dates';
import { ask } from '#/utils/dialog';
import { successText } from '#/utils/messages';
import { SubscriberCard } from './SubscriberCard';
import { useSubscriber } from './useSubscriber';

/** Shows what is left of a line's data subscription, and ends the subscription. */
export function ManageSubscription() {
  const router = useRouter();
  const translate = useText();
  const { msisdn, isFavourite, line, isNoLine, read, markChanged } = useSubscriber();
  const balance = line?.DataBalance;
  // The failure is handed back so that the screen can show it with a retry, and it does so only
  // while the balance is undefined. A balance that was read before stays visible when a later read
  // fails.
  const [reload, reading, failure] = useTask(read, { reads: true, onFailure: 'quiet' });
  useOnFocus(reload);

  const { pay, paying } = usePayment({
    clear: markChanged,
    leave: router.back,
    reload,
  });
  const end = () => {
    // The request is wrapped in a function, so that building the way does not send it yet.
    const by = directly(() => dataPlanApi.dataUnsubscribe({ msisdn }));
    return pay({
      by,
      lines: [msisdn],
      quotas: true,
      success: (answer) => successText(answer, translate('NoDataSubscription')),
    });
  };

  const unsubscribe = async () => {
    const answer = await ask({
      title: translate('Confirm'),
      text: translate('UnsubscribeMessage'),
      buttons: [translate('Yes'), translate('No')],
    });
    // The answer is the position of the button: 0 is Yes. Swapping the two button texts would make
    // No end the subscription.
    if (answer === 0) void end();
  };

  // A repeated read does not mark the screen busy while a balance is on view. For a favourite's
  // line the balance is shown, but the button to end the subscription is left out.
  return (
    <Screen
      header={<Header tx="DataSubscribe" />}
      busy={paying || (reading && !balance)}
      footer={
        balance &&
        !isFavourite && (
          <Button preset="danger" tx="UnsubscribeNow" onPress={() => void unsubscribe()} />
        )
      }
    >
      {line && <SubscriberCard line={line} />}
      {balance && (
        <Card>
          <Text tx="DataBalance" preset="small" />
          <Text preset="figure">{balance.balusage}</Text>
          <Text preset="small">
            {translate('ActiveUntil')} {dateParser(balance.enddate)}
          </Text>
        </Card>
      )}
      {balance === null && <EmptyState icon="data" title={translate('NoDataSubscription')} />}
      {isNoLine && (
        <EmptyState icon="sim" title={translate('FailedToRetrieveSubscriberProfileNoMsisdn')} />
      )}
      {balance === undefined && failure && (
        <LoadFailed text={failure} onRetry={() => void reload()} />
      )}
    </Screen>
  );
}
