import { onlineStoreApi } from '#/api/onlineStoreApi';
import { Text } from '#/components/Text';
import { useParams } from '#/hooks/navigation';
import { CardGrid, OnlineStoreCard } from './OnlineStoreCard';
import type { OnlineStoreOrder } from './storeOrder';
import { StoreScreen } from './StoreScreen';
import { useStoreList } from './useStoreList';

/** Asks for the device that will use the eSIM. */
export function MobileDevice() {
  const order = useParams<OnlineStoreOrder>();
  const devices = useStoreList(onlineStoreApi.getMobileDeviceList, 15041);
  return (
    <StoreScreen upper="Select your" lower="Mobile Device" list={devices}>
      <CardGrid>
        {devices.rows.map((device) => (
          <OnlineStoreCard key={device} screenName="DeliveryDetail" params={{ ...order, device }}>
            <Text preset="strong" center>
              {device}
            </Text>
          </OnlineStoreCard>
        ))}
      </CardGrid>
    </StoreScreen>
  );
}
