import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { SamplePage } from '#/components/frames/SamplePage';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';

/** All that can be done with top-up PINs, on one page. */
export function SoftpinAction() {
  const translate = useText();
  const router = useRouter();
  return (
    <Screen
      header={<Header tx="Rezarazo" />}
      footer={
        <>
          <Button tx="Purchase" onPress={() => router.open('TopUpSoftpin')} />
          <Button
            tx="RedeemPhysical"
            preset="secondary"
            onPress={() => router.open('RedeemSoftpinPhysical')}
          />
          <Button tx="Inventory" preset="secondary" onPress={() => router.open('Softpin')} />
        </>
      }
    >
      <EmptyState icon="tag" title={translate('SoftpinActionRemark')} />
    </Screen>
  );
}

/** A sample of the page that will redeem the PIN of a printed card. */
export const RedeemSoftpinPhysical = () => (
  <SamplePage tx="RedeemPhysical" fields={[{ tx: 'SoftPin' }]} buttons={[{ tx: 'Redeem' }]} />
);
