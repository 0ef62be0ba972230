/*
 * Takes a happy-hour purchase from a chosen number to the payment. `buy` reads the line, fetches
 * the products on sale, picks the one that fits the promotion and the line's plan, asks for
 * confirmation and only then builds the order and pays. Each step needs the result of the one
 * before, and nothing is ordered until the user has confirmed.
 */
import { StyleSheet, View } from 'react-native';

import type { NewsItem } from '#/api/dashboardApi';
import type { WalletAnswer } from '#/api/paymentApi';
import { seasonPassApi } from '#/api/seasonPassApi';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { findLine } from '#/hooks/findLine';
import { usePayment } from '#/hooks/payments/usePayment';
import { withPin } from '#/hooks/payments/ways';
import { buyPassByAirtime, productsOf } from '#/hooks/seasonPasses';
import { useAsk } from '#/hooks/useAsk';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { knownPerson } from '#/store/person';
import { readLine } from '#/store/readLine';
import { lineWith } from '#/store/selectors';
import { getStore, sessionToken } from '#/store/store';
import { accepted, Refusal, says } from '#/utils/answers';
import { successText } from '#/utils/messages';
import { rm } from '#/utils/values';
import { happyHourOrder, happyHourOffer } from './happyHour';

/** Buys the season pass of a happy-hour promotion, after a dialog has shown the price. */
export function useHappyHour(promotion: NewsItem | undefined) {
  const translate = useText();
  const ask = useAsk();
  const { pay, paying } = usePayment();

  const [buy, checking] = useTask(async (msisdn: string) => {
    // Only a favourite number can have been entered wrongly. For an own line, the service says what is wrong.
    const isOwn = lineWith(getStore()!.getState(), msisdn);
    // The whole record is needed and not just the number: its plan decides the offer, and its
    // subscriber details go into the order.
    const line = await (isOwn
      ? readLine(msisdn, 'anybody')
      : findLine(msisdn, translate('InvalidMobileNumber')));
    const answer = await seasonPassApi.getSeasonPassHappyHour({ access_token: sessionToken() });
    const products = productsOf(answer);
    accepted(answer, products);
    // Without a promotion `pass` is undefined too, so that case ends in the same refusal as a pass
    // that isn't on sale for this plan.
    const pass = promotion && happyHourOffer(promotion, line, products);
    if (!pass) throw new Refusal(translate('HappyHourNotExists'));

    const sure = await ask({
      title: translate('ConfirmPurchase'),
      text: translate('SeasonPassNote2', { msisdn }),
      extra: (
        <View style={styles.offer}>
          <Text preset="strong" center>
            {pass.proddesc}
          </Text>
          <Text preset="figure" center>
            {rm(pass.amount)}
          </Text>
        </View>
      ),
      buttons: [translate('Confirm'), translate('Cancel')],
    });
    // The answer is the position of the button in `buttons`, so 0 is Confirm. Changing their order
    // would change what counts as consent.
    if (sure !== 0) return;

    // Built from the same `pass` that the dialog showed, so the amount charged is the amount
    // confirmed.
    const order = happyHourOrder(pass, line, await knownPerson());
    const by = withPin({
      subject: `${rm(pass.amount)} → ${msisdn}`,
      order,
      send: buyPassByAirtime,
      // Only an answer that says 8002 counts as paid.
      isPaid: (answer) => says(answer, 8002),
    });
    const success = ({ data }: WalletAnswer) => successText({ data }, 'Payment Successful');
    await pay({ by, lines: [msisdn], quotas: true, success, button: 'Back' });
  });

  // Covers both the checks before the payment and the payment itself, so the page stays busy
  // across the change from one to the other.
  return { buy, buying: checking || paying };
}

const styles = StyleSheet.create({ offer: { gap: space.xs } });
