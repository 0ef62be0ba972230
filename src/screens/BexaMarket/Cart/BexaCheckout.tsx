import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import type { MarketCart } from '#/api/market';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Chips } from '#/components/fields/Chips';
import { type CardChoice, SavedCardPicker } from '#/components/fields/SavedCardPicker';
import { Toggle } from '#/components/fields/Toggle';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { Facts } from '#/components/lists/Facts';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { space, ThemePalette, tones } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { grantedAtMarket } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { addressLine, phoneText } from '#/utils/marketView';
import { formatNumber } from '#/utils/utilities';
import { hasCode, money, rm } from '#/utils/values';
import { forDealers } from '../Account/forDealers';
import { CheckoutStrip } from './CheckoutStrip';
import { type BexaMethod, usesCredit } from './paymentOrder';
import { useCancel } from './useCancel';
import { useSettle } from './useSettle';

const methods: { value: BexaMethod; label: string }[] = [
  { value: 2, label: 'Credit/Debit' },
  { value: 999, label: 'Online banking' },
];

/** What a dealer is about to buy, and the ways to pay for it. */
export const BexaCheckout = forDealers(function Checkout() {
  const translate = useText();
  const router = useRouter();
  /** Undefined until it has loaded, null when there is nothing to pay. */
  const [checkout, setCheckout] = useState<MarketCart | null>();
  const [method, setMethod] = useState<BexaMethod | undefined>(2);
  const [first] = useAppSelector((state) => state.savedCards.data);
  const [card, setCard] = useState<CardChoice>({ isOtherCard: false, selectedCard: first });

  const { bexaCredit: credit = 0, totalPayment = 0 } = checkout ?? {};
  const withCredit = usesCredit(checkout);

  const [load, loading] = useTask(
    async (useBexaCredit: boolean = withCredit) => {
      let found: MarketCart | null | undefined;
      try {
        const answer = grantedAtMarket(
          await bexaMarketApi.getCheckoutItems({ useBexaCredit }),
          1426,
          1425,
        );
        found = hasCode(answer.message, 1426) ? answer.cartJson : null;
      } finally {
        // After a failure the old checkout is cleared, because its total may have changed.
        setCheckout(found);
      }
    },
    { reads: true, onFailure: 'retry', leave: router.back },
  );
  const reload = () => void load();
  useOnFocus(reload);

  const chooseAnew = () => {
    setMethod(undefined);
    void load(false);
  };
  const settle = useSettle(reload, chooseAnew);
  const placeOrder = () => {
    if (checkout && withCredit && money(totalPayment) === '0.00')
      return settle.payByCredit(checkout);
    if (checkout && method) return settle.payAtGateway(checkout, method, card.selectedCard);
    const text = 'Please select a payment method';
    return ask({ kind: 'error', title: translate('Error'), text, buttons: [translate('Back')] });
  };

  const [cancel, cancelling] = useCancel(reload);

  const { deliveryAddress: address, productsItems = 0, servicesItems = 0 } = checkout ?? {};
  /** Without a checkout, each amount is 0. Until the checkout has loaded, the amounts are unknown. */
  const amount = (value: unknown) => (checkout === undefined ? rm(undefined) : rm(value ?? 0));

  return (
    <Screen
      tone="bexa"
      header={
        <GoBackArrowBEXA
          title="Checkout"
          below={checkout && <CheckoutStrip checkout={checkout} />}
        />
      }
      busy={loading || cancelling || settle.busy}
      footer={
        <>
          <View style={styles.total}>
            <Text tx="TotalPayment" preset="small" />
            <Text preset="title">{amount(checkout?.totalPayment)}</Text>
          </View>
          <View style={styles.row}>
            <Button
              preset="secondary"
              text="Cancel Order"
              onPress={() => void cancel()}
              style={[styles.grow, !checkout && styles.dimmed]}
            />
            <Button
              text="Place Order"
              disabled={!checkout}
              onPress={() => void placeOrder()}
              style={styles.grow}
            />
          </View>
        </>
      }
    >
      {checkout === null && (
        <EmptyState
          icon="cart"
          title={translate('NOItemsFound')}
          text={translate('NothingToPayText')}
        >
          {/* If the answer to a payment was lost, the order may be in the history. */}
          <Button
            small
            preset="soft"
            tx="OrderHistory"
            onPress={() => router.open('OrderHistory')}
          />
        </EmptyState>
      )}
      {checkout && (
        <>
          <View style={styles.wide}>
            <Chips
              label="Payment"
              options={methods}
              value={method ?? 0}
              color={ThemePalette.bexa.purpleBtn}
              onPress={(value) => setMethod(value === method ? undefined : (value as BexaMethod))}
            />
          </View>
          {method === 2 && <SavedCardPicker first={card} onClickCardViewCarousel={setCard} />}
          <Card>
            <SectionTitle>Delivery Detail</SectionTitle>
            <Text>{addressLine(address)}</Text>
            <Text>{`Phone Number: ${phoneText(address?.phone)}`}</Text>
          </Card>
          <CreditSwitch
            credit={credit}
            balance={checkout.bexaCreditBalance}
            on={withCredit}
            onPress={() => void load(!withCredit)}
          />
        </>
      )}
      <Card>
        <SectionTitle>Payment Detail</SectionTitle>
        <Facts
          rows={[
            [translate('TotalItems'), checkout === undefined ? '–' : productsItems + servicesItems],
            [translate('Subtotal'), amount(checkout?.productsSubTotal)],
            ['Credit Points', withCredit && `- ${rm(credit)}`, tones.bexa.danger],
            [translate('DeliveryCost'), amount(checkout?.deliveryCost)],
            [translate('TotalPayment'), amount(checkout?.totalPayment)],
          ]}
          total
        />
      </Card>
    </Screen>
  );
});

interface CreditProps {
  /** How much of the checkout the credit can pay. */
  credit: number;
  balance?: number;
  on: boolean;
  onPress: () => void;
}

function CreditSwitch({ credit, balance, on, onPress }: CreditProps) {
  const translate = useText();
  const text = translate('UseBEXACredit', { points: formatNumber(money(credit)) });
  return (
    <Card>
      <Toggle label={text} on={on} disabled={!(credit > 0)} onPress={onPress}>
        <Text preset="strong">{text}</Text>
        <Text preset="small">{`BEXA Credit Balance: ${formatNumber(money(balance))}`}</Text>
      </Toggle>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: space.m,
  },
  grow: { flex: 1, paddingHorizontal: space.s },
  dimmed: { opacity: 0.6 },
  // The chips scroll to the edges of the page.
  wide: { marginHorizontal: -space.l },
});
