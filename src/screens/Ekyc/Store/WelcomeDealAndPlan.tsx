import { useState } from 'react';

import { onlineStoreApi } from '#/api/onlineStoreApi';
import { Button } from '#/components/Button';
import { OfferCarousel } from '#/components/lists/OfferCarousel';
import { useParams, useRouter } from '#/hooks/navigation';
import { rm } from '#/utils/values';
import { isEsim, isKestrel, type OnlineStoreOrder } from './storeOrder';
import { StoreScreen } from './StoreScreen';
import { useStoreList } from './useStoreList';

/** Returns the request for the plans of a kind of SIM, and the code that means success. */
function planList(order: Partial<OnlineStoreOrder>) {
  if (isEsim(order)) {
    return isKestrel(order)
      ? { read: onlineStoreApi.getEsimKestrelProductList, code: 15043 }
      : { read: onlineStoreApi.getEsimPrepaidProductList, code: 15057 };
  }
  return isKestrel(order)
    ? { read: onlineStoreApi.getKestrelProductList, code: 15053 }
    : { read: onlineStoreApi.getWelcomeDealProductList, code: 15021 };
}

/** Asks for the plan, or the welcome deal, of the new SIM. */
export function WelcomeDealAndPlan() {
  const order = useParams<OnlineStoreOrder>();
  const router = useRouter();
  const { read, code } = planList(order);
  const plans = useStoreList(read, code);
  const [index, setIndex] = useState(0);
  const plan = plans.rows[index];
  const kind = isKestrel(order) ? 'KESTREL Plan' : 'Welcome Deal';
  const next = isKestrel(order) ? 'NumberSelection' : 'TopupAmount';

  return (
    <StoreScreen
      upper="Select your"
      lower={kind}
      list={plans}
      padded={false}
      footer={
        <Button
          tx="SelectThisPlan"
          disabled={!plan}
          onPress={() => router.open(next, { ...order, plan })}
        />
      }
    >
      <OfferCarousel
        label={kind}
        offers={plans.rows.map(({ proddesc, amount }) => ({
          key: proddesc,
          title: proddesc,
          price: rm(amount),
          allowances: [],
          look: 'dark',
        }))}
        index={index}
        onSnap={setIndex}
      />
    </StoreScreen>
  );
}
