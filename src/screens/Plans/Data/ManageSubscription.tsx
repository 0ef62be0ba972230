import { dataPlanApi } from '#/api/dataPlanApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { Text } from '#/components/Text';
import { carriedOut } from '#/hooks/carriedOut';
import { useRouter } from '#/hooks/navigation';
import { usePurchase } from '#/hooks/usePurchase';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { readDetails, refreshLines } from '#/store/lines';
import { orFound } from '#/utils/answers';
import { dateParser } from '#/utils/dates';
import { ask } from '#/utils/dialog';
import { isYes } from '#/utils/values';
import { SubscriberCard } from './SubscriberCard';
import { useSubscriber } from './useSubscriber';

/** Shows what is left of a line's data subscription, and ends the subscription. */
export function ManageSubscription() {
  const router = useRouter();
  const translate = useText();
  const success = useSuccess();
  const { msisdn, isFavourite, line, markChanged } = useSubscriber();
  const balance = line?.DataBalance;

  const [end, ending] = usePurchase(async () => {
    const send = async () => {
      const { message } = await carriedOut(
        msisdn,
        () => dataPlanApi.dataUnsubscribe({ msisdn }),
        ({ status }) => isYes(status),
      );
      return String(message ?? '');
    };
    // A refusal can be the second answer to a request that was carried out.
    const words = await orFound(send, async () => {
      const { DataBalance } = await readDetails(msisdn);
      return DataBalance ? undefined : translate('NoDataSubscription');
    });
    markChanged();
    void refreshLines();
    await success({ words });
    router.back();
  });

  const unsubscribe = async () => {
    const answer = await ask({
      title: translate('Confirm'),
      text: translate('UnsubscribeMessage'),
      buttons: [translate('Yes'), translate('No')],
    });
    if (answer === 0) void end();
  };

  return (
    <Screen
      header={<Header tx="DataSubscribe" />}
      busy={ending}
      footer={
        balance &&
        !isFavourite && (
          <Button preset="danger" tx="UnsubscribeNow" onPress={() => void unsubscribe()} />
        )
      }
    >
      {line && <SubscriberCard line={line} />}
      {balance ? (
        <Card>
          <Text tx="DataBalance" preset="small" />
          <Text preset="figure">{balance.balusage}</Text>
          <Text preset="small">
            {translate('ActiveUntil')} {dateParser(balance.enddate ?? null)}
          </Text>
        </Card>
      ) : (
        <EmptyState icon="data" title={translate('NoDataSubscription')} />
      )}
    </Screen>
  );
}
