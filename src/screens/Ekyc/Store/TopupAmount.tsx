import { useState } from 'react';

import { onlineStoreApi } from '#/api/onlineStoreApi';
import { Button } from '#/components/Button';
import { useParams, useRouter } from '#/hooks/navigation';
import type { OnlineStoreOrder } from './storeOrder';
import { StoreRows } from './StoreRows';
import { StoreScreen } from './StoreScreen';
import { useStoreList } from './useStoreList';

/** Asks for the first reload of a prepaid SIM. */
export function TopupAmount() {
  const order = useParams<OnlineStoreOrder>();
  const router = useRouter();
  const reloads = useStoreList(onlineStoreApi.getRechargeList, 26001);
  const [index, setIndex] = useState<number>();
  const reload = reloads.rows[index ?? -1];

  return (
    <StoreScreen upper="Select your" lower="Recharge Amount" list={reloads}>
      <Button
        tx="Proceed"
        disabled={!reload}
        onPress={() => router.open('NumberSelection', { ...order, reload })}
      />
      <StoreRows
        label="Recharge Amount"
        rows={reloads.rows.map(({ proddesc }) => proddesc)}
        value={index}
        onChange={setIndex}
      />
    </StoreScreen>
  );
}
