import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Facts } from '#/components/lists/Facts';
import { Text } from '#/components/Text';

/** A sample of a top-up's receipt, with fixed values. */
export const TransactionDetail = () => (
  <Screen
    header={<Header title="Transaction Detail" />}
    footer={
      <>
        <Button text="Download Receipt" icon="download" disabled />
        <Button text="Report Issue" preset="danger" disabled />
      </>
    }
  >
    <Card>
      <Text preset="label">Top Up</Text>
      <Text preset="figure">RM 20.00</Text>
      <Facts
        rows={[
          ['Recipient', '60 120 000 0000'],
          ['Date & Time', '12-01-2022 10:54'],
          ['Payment Method', 'Credit card'],
          ['Status', 'Successful'],
          ['Transaction No.', '1200000000'],
          ['Point Earn', '+1.40'],
        ]}
      />
    </Card>
  </Screen>
);
