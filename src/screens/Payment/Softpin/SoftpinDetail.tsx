import type { PurchasedSoftpin } from '#/api/softpinApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { useParams, useRouter } from '#/hooks/navigation';

const howTo = [
  'How to redeem your softpin? ',
  '1) Click "Redeem Now". ',
  '2) Top Up Softpin can only be redeemed once. After redeemed, it will no longer be valid anymore. ',
];

interface Params {
  selectedItem: PurchasedSoftpin;
  /** Reads the list of PINs again. */
  onRefresh: () => void;
}

/** Lets the user redeem or share a PIN. */
export function SoftpinDetail() {
  const router = useRouter();
  const { selectedItem: softpin, onRefresh } = useParams<Params>();
  const open = (route: RouteName) => () => router.open(route, { softpin, onRefresh });
  return (
    <Screen
      header={<Header tx="SoftpinDetail" />}
      footer={
        <>
          <Button tx="RedeemNow" disabled={!softpin} onPress={open('RedeemSoftpin')} />
          <Button
            tx="Share"
            preset="secondary"
            disabled={!softpin}
            onPress={open('ShareSoftpin')}
          />
        </>
      }
    >
      <Card>
        <Text preset="figure" center>
          RM{softpin?.category ?? '–'}
        </Text>
      </Card>
      <Text>{howTo.join('\n')}</Text>
    </Screen>
  );
}
