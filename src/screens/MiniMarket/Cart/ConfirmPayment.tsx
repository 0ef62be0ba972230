/*
 * Shows the buyer, the reference, the amount and a description of the payment, and waits for a
 * decision. The buyer comes from the store, the rest from the params of the screen. Proceed calls
 * `onBack` and then leaves; Cancel leaves without that call.
 */
import type { OrderProduct } from '#/api/lifestyleApi';
import type { MarketAddress } from '#/api/market';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Facts } from '#/components/lists/Facts';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { refreshPerson } from '#/store/person';
import { currentUser, fullName } from '#/store/selectors';
import { rm } from '#/utils/values';
import { descriptionOf } from './checkoutView';

interface Params {
  /** The fields of the form that opens the card gateway's window. */
  postData: { MERCHANT_TRANID?: string; [field: string]: unknown };
  productsArray: OrderProduct[];
  /** In RM. */
  totalPayment: number;
  deliveryAddress: MarketAddress;
  /**
   * The type allows no false: a cancelled payment is told by the missing call, not by another
   * value.
   */
  onBack: (isSure: true) => void;
}

const dark = { backgroundColor: colors.navy };

/** Shows a payment by instalments once more. When the user goes on, the card gateway opens. */
export function ConfirmPayment() {
  const router = useRouter();
  const person = useAppSelector(currentUser);
  // The defaults let the screen draw even when these params are missing. Without them, reading
  // `MERCHANT_TRANID` from an undefined `postData` would throw.
  const { postData = {}, productsArray = [], totalPayment, ...params } = useParams<Params>();
  const { deliveryAddress, onBack } = params;
  // The facts show what the store has at once and change if the refresh brings a new name, email
  // or contact. The result isn't awaited, so the buttons don't depend on it.
  useOnOpen(() => void refreshPerson());

  const proceed = () => {
    // The caller hears of the consent before this screen goes away, so it can tell a confirmed
    // return from a cancelled one.
    onBack?.(true);
    router.back();
  };

  // Without `onBack` nobody would act on the consent, so Proceed is disabled and doesn't get the
  // dark colour. Cancel works either way.
  return (
    <Screen
      tone="market"
      header={<Header band="gradient" title="Payment Confirmation" />}
      footer={
        <>
          <Button
            text="Proceed Payment"
            disabled={!onBack}
            onPress={proceed}
            style={onBack && dark}
          />
          <Button text="Cancel" onPress={router.back} style={dark} />
        </>
      }
    >
      <Text>
        Please confirm your payment details below then click Submit to proceed to payment checkout.
      </Text>
      <Card>
        <Facts
          rows={[
            ['User Name', fullName(person).toLowerCase()],
            ['User Email', person?.email],
            ['User Contact', person?.MSISDN],
            ['Ref No', postData.MERCHANT_TRANID],
            ['Amount', rm(totalPayment)],
            ['Description', descriptionOf(productsArray, deliveryAddress?.nickname, totalPayment)],
          ]}
        />
      </Card>
      <Text preset="small" center>
        Your bank may ask you to approve this payment.
      </Text>
    </Screen>
  );
}
