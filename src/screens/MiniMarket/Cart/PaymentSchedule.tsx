/*
 * Shows the payments, the address and the amounts of an order that is paid later, and lets the
 * user place or cancel it. The plan is loaded when the page gets the focus, and until it is there
 * neither the details nor the buttons appear. Placing asks first and then passes the request to
 * the shared payment hook, which is also given the ways to leave the page. Cancelling asks too,
 * but only sets a flag in the store and goes back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { miniMarketApi, type PaymentPlan } from '#/api/miniMarketApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Facts } from '#/components/lists/Facts';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { directly } from '#/hooks/payments/ways';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { root } from '#/store/actions';
import { countCart } from '#/store/carts';
import { grantedAtMarket, marketNo, refuse } from '#/utils/answers';
import { dateParser } from '#/utils/dates';
import { confirm } from '#/utils/dialog';
import { addressLine, phoneText } from '#/utils/marketView';
import { hasCode, rm, sumOf } from '#/utils/values';

/** Returns an amount without "RM", which its label has already. */
const bare = (amount: unknown) => rm(amount).replace('RM ', '');

/** The due dates of an order that is bought now and paid later. The user places or cancels the order here. */
export function PaymentSchedule() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const [plan, setPlan] = useState<PaymentPlan>();

  const [load, loading] = useTask(
    async () => {
      const answer = await miniMarketApi.getBnplPayment({});
      // Runs before the general check, so that these two codes can be given a text of their own.
      refuse(answer.message, { 1424: 'NothingToPayText', 1425: 'NothingToPayText' });
      setPlan(grantedAtMarket(answer, 7410));
    },
    { reads: true, leave: router.back },
  );
  // Bound to the focus and not to the first opening, so the schedule is read again when the user
  // returns to this page.
  useOnFocus(() => void load());

  // `leave` goes one page further back than `cancel` does. `reload` waits for the new count of the
  // cart before it returns to the page behind this one.
  const { pay, paying } = usePayment({
    leave: () => router.backBy(3),
    reload: async () => {
      await countCart('miniMarket');
      router.back();
    },
  });

  const agreed = (title: string) => confirm({ kind: 'warning', title });
  const submit = async () => {
    if (!(await agreed('Are you sure you want to place this order?'))) return;
    // The request is wrapped in a function, so building `by` does not place the order yet. Code
    // 7401 in the answer's message is what counts as paid.
    const by = directly(() => miniMarketApi.checkoutBnpl({}), {
      isPaid: ({ message }) => hasCode(message, 7401),
      no: marketNo,
      advice: 'CheckOrdersBeforePayingAgain',
    });
    await pay({ by, success: translate('BNPLSuccessMessage'), button: 'Continue' });
  };
  // Sends nothing to the market. The terms page opens this one, so two steps back pass over it to
  // the page before the terms.
  const cancel = async () => {
    if (!(await agreed('Are you sure you want to cancel this order?'))) return;
    dispatch(root.updateIsCheckBNPLTncAgreement(true));
    router.backBy(2);
  };

  // The fallbacks let the page render before the plan has arrived. The amounts in `paymentTable`
  // are in sen and are divided by 100, so 2550 is shown as 25.50 ringgit, while those of
  // `checkout` are used as they are. The total shown adds the delivery cost: a total of 90 with a
  // delivery of 5 gives 95.
  const { checkout, paymentTable = [] } = plan ?? {};
  const address = checkout?.deliveryAddress;
  return (
    <Screen
      tone="market"
      header={<Header band="none" title="Payment Schedule" />}
      busy={loading || paying}
      footer={
        checkout && (
          <View style={styles.buttons}>
            <Button preset="danger" tx="Cancel" onPress={() => void cancel()} style={styles.grow} />
            <Button text="Place Order" onPress={() => void submit()} style={styles.grow} />
          </View>
        )
      }
    >
      {checkout && (
        <>
          <View style={styles.parts}>
            {paymentTable.map(({ amount, dueDate }, at) => (
              <Card key={at} style={styles.part}>
                <Text preset="title">{rm(amount / 100)}</Text>
                <Text preset="small">{`Pay By ${dateParser(dueDate)}`}</Text>
              </Card>
            ))}
          </View>
          <Card>
            <SectionTitle>Delivery Address</SectionTitle>
            <Facts
              rows={[
                ['Phone Number', phoneText(address?.phone)],
                ['Address', addressLine(address)],
              ]}
            />
          </Card>
          <Card>
            <Facts
              total
              rows={[
                ['SubTotal (RM)', bare(checkout.subTotal)],
                ['Discount (RM)', bare(checkout.discount)],
                ['Delivery Cost (RM)', bare(checkout.deliveryCost)],
                ['Total (RM)', bare(sumOf(checkout.total, checkout.deliveryCost))],
              ]}
            />
          </Card>
        </>
      )}
    </Screen>
  );
}

/**
 * With a basis of 45% two cards fit in a row, and a third wraps. Since the cards grow, a single
 * card in the last row takes its full width.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  grow: { flex: 1 },
  parts: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  part: { flexBasis: '45%', flexGrow: 1, gap: space.xs },
});
