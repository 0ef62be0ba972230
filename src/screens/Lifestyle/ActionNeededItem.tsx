import { lifestyleApi, type ReloadOrder } from '#/api/lifestyleApi';
import { Button } from '#/components/Button';
import { useTask } from '#/hooks/useTask';
import { ask } from '#/utils/dialog';
import { rm } from '#/utils/values';
import { ActivityItemHeader } from './ActivityItem';

interface Props {
  item: ReloadOrder;
  /** The order stands another way now. */
  onClick: () => void;
}

/** An order that was paid and not delivered. It is looked up again, and never paid again. */
export function ActionNeededItem({ item, onClick }: Props) {
  const [check, checking] = useTask(
    async () => {
      const { data } = await lifestyleApi.getSingleReload({ ID: item.ID });
      if (data?.status && data.status !== item.status) {
        // The order leaves this place for its own among the others, out of sight.
        onClick();
        const about = [item.operator?.name, rm(item.amount)].filter(Boolean).join(' · ');
        await ask({ title: data.status, text: about });
        return;
      }
      const text = 'We are still looking into this payment. There is no need to pay again.';
      await ask({ kind: 'warning', text });
    },
    { onFailure: 'retry' },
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
