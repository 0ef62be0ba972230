import { Button } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { SamplePage } from '#/components/frames/SamplePage';
import { Screen } from '#/components/frames/Screen';
import { useParams } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { NothingHere } from './historyPieces';

/** Samples of future pages, with fixed values. Their buttons do nothing. */

export function PayBillRewardPage() {
  const translate = useText();
  return (
    <SamplePage
      tx="PayBillReward"
      rows={[
        ['K39', '60 120 000 0000'],
        [translate('UnbillBalance'), 'RM39.00'],
        [translate('AutobillOn'), '12/2/2019'],
        [translate('UnusedData'), `3.53 ${translate('GB')}`],
        [translate('RewardEarned'), 'RM 30'],
      ]}
      fields={[{ tx: 'EnterAmount', hint: { words: 'RM 0.00' }, note: 'MinimumRewardEarned' }]}
      buttons={[{ tx: 'PayBill' }, { tx: 'ViewHistory', preset: 'secondary' }]}
    />
  );
}

const kinds = {
  paybill: 'PayBill',
  seasonPass: 'seasonPassPurchase',
  transfer: 'Transfer',
} as const;

export function SampleHistory() {
  const { screenType = 'paybill' } = useParams<{ screenType: keyof typeof kinds }>();
  const translate = useText();
  const title = `${translate(kinds[screenType] ?? kinds.paybill)} ${translate('History')}`;
  return (
    <Screen header={<Header title={title} />}>
      {screenType === 'paybill' ? (
        <Card>
          {Array.from({ length: 6 }, (_, at) => (
            <Row
              key={at}
              title={translate('PayBillRecipient')}
              right={<Button small preset="soft" icon="download" tx="Download" disabled />}
            />
          ))}
        </Card>
      ) : (
        <NothingHere />
      )}
    </Screen>
  );
}
