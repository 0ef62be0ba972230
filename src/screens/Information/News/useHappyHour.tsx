import { StyleSheet, View } from 'react-native';

import type { NewsItem } from '#/api/dashboardApi';
import { seasonPassApi } from '#/api/seasonPassApi';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { findLine } from '#/hooks/findLine';
import { buyPassByAirtime, productsOf } from '#/hooks/seasonPasses';
import { useAppSelector } from '#/hooks/useAppStore';
import { usePayment } from '#/hooks/usePayment';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { knownPerson } from '#/store/person';
import { accepted, Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { rm } from '#/utils/values';
import { happyHourOrder, happyHourOffer } from './happyHour';

/** Buys the season pass of a happy-hour promotion, after a dialog has shown the price. */
export function useHappyHour(promotion: NewsItem | undefined) {
  const translate = useText();
  const access_token = useAppSelector((state) => state.auth.token?.accessToken);
  const { pay, paying } = usePayment();

  const [buy, checking] = useTask(async (msisdn: string) => {
    const line = await findLine(msisdn, null);
    const answer = await seasonPassApi.getSeasonPassHappyHour({ access_token });
    const products = productsOf(answer);
    accepted(answer, products);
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
    if (sure !== 0) return;

    const order = happyHourOrder(pass, line, await knownPerson());
    await pay({
      purchase: 'seasonPass',
      by: {
        subject: `${rm(pass.amount)} → ${msisdn}`,
        order,
        payer: msisdn,
        send: (signed: typeof order & { pin: string }) =>
          buyPassByAirtime({ ...signed, access_token }),
        paid: [8002],
        refused: translate('Error500'),
        success: ({ data }) => data?.message ?? 'Payment Successful',
      },
    });
  });

  return { buy, buying: checking || paying };
}

const styles = StyleSheet.create({ offer: { gap: space.xs } });
