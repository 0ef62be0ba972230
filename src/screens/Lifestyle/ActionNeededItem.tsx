import { lifestyleApi, type ReloadOrder } from '#/api/lifestyleApi';
import { Button } from '#/components/Button';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { ask } from '#/utils/dialog';
import { rm } from '#/utils/values';
import { ActivityItemHeader } from './ActivityItem';
import { idOf } from './billState';

interface Props {
  item: ReloadOrder;
  /** Called when the status of the order has changed. */
  onClick: () => void;
}

/** An order that was paid but not delivered. The button reads its status again and never pays again. */
export function ActionNeededItem({ item, onClick }: Props) {
  const translate = useText();
  const [check, checking] = useTask(
    async () => {
      const { data } = await lifestyleApi.getSingleReload({ ID: idOf(item) });
      if (data?.status && data.status !== item.status) {
        // The list then moves the order, perhaps out of sight, so a dialog shows the new status.
        onClick();
        const text = [item.operator?.name, rm(item.amount)].filter(Boolean).join(' · ');
        await ask({ title: data.status, text, about: 'app' });
        return;
      }
      await ask({ kind: 'warning', text: translate('PaymentStillChecked'), about: 'app' });
    },
    { reads: true, onFailure: 'retry' },
  );
  return (
    <>
      <ActivityItemHeader order={item} />
      <Button
        small
        text={checking ? 'Checking…' : 'Check Again'}
        disabled={checking}
        onPress={() => void check()}
      />
    </>
  );
}
