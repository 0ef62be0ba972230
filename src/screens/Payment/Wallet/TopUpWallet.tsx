import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { AmountField } from '#/components/fields/AmountField';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { DarkGround } from '#/components/frames/DarkGround';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { NoLine } from '#/components/lists/NoLine';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { AppConstants } from '#/config/appConstants';
import { useParams } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { atGateway } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { refreshLines, reloadStaleLines } from '#/store/lines';
import { currentUser, lineWith, mainNumber, ownLine, walletOf } from '#/store/selectors';
import { getStore } from '#/store/store';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { channelOf, type Method, methods, methodsFor } from '#/utils/paymentMethods';
import { rm } from '#/utils/values';
import { limits } from './limits';

const { actionCodes, orderFrom, orderType } = AppConstants;
const usual = 10;

/** Puts money into the e-wallet of one of the user's lines. */
export function TopUpWallet() {
  const translate = useText();
  const main = useAppSelector(mainNumber);
  const { Data: msisdn = main } = useParams<{ Data: SubscriberLine['msisdn'] }>();
  const user = useAppSelector(currentUser);
  const owner = useAppSelector(ownLine)?.SubscriberInfo?.name;
  const [amount, setAmount] = useState(usual);
  const [method, setMethod] = useState<Method | undefined>(methods.card);
  const [tried, setTried] = useState(false);

  const line = useAppSelector((state) => lineWith(state, msisdn));
  const balance = useAppSelector((state) => walletOf(state, msisdn));
  const { notes, refusal } = limits(amount, Number(balance ?? 0));

  const { pay, paying } = usePayment({
    clear: (isPaid) => (isPaid ? setAmount(usual) : setMethod(undefined)),
    exit: translate('OK'),
  });
  const [refresh, refreshing] = useTask(() => refreshLines(), { reads: true });
  useOnFocus(reloadStaleLines);

  const submit = () => {
    setTried(method === undefined);
    if (method === undefined) return;
    if (refusal) {
      const [title, text] = [translate('Error'), translate(refusal)];
      return void ask({ kind: 'error', title, text, buttons: [translate('OK')] });
    }
    const order = {
      actionKey: actionCodes.topUpEwallet,
      orderType: orderType.topUpEwallet,
      amount,
      gstAmount: 0,
      orderFrom,
      msisdn: String(msisdn),
      description: `E-wallet Top Up (${msisdn})\nAmount = ${amount}`,
      paymentMethod: channelOf(method),
      userName: user?.firstName ? `${user.firstName}${user.lastName ?? ''}` : owner,
    } as const;
    void pay({
      /** An e-wallet that was never used may have no balance at all. */
      async check() {
        if (balance !== undefined) return;
        await refreshLines();
        const now = walletOf(getStore()!.getState(), msisdn);
        const problem = limits(amount, Number(now ?? 0)).refusal;
        if (problem) throw new Refusal(translate(problem));
      },
      by: atGateway(order, { purchase: 'eWalletTopUp', refused: 'TopUp EWallet Failed' }),
      lines: [msisdn],
    });
  };

  return (
    <Screen
      header={<Header tx="TopUpEWallet" />}
      busy={paying}
      refreshing={refreshing}
      onRefresh={refresh}
      footer={<Button tx="TopUp" icon="arrowRight" onPress={submit} />}
    >
      <Card style={styles.balance}>
        <DarkGround style={styles.ground} />
        <Text tx="EWalletBalance" color={colors.onNavySoft} />
        <Text preset="figure" color={colors.onNavy}>
          {rm(balance)}
        </Text>
        <Text preset="small" color={colors.onNavySoft}>
          {msisdn}
        </Text>
      </Card>
      {!line && balance === undefined && <NoLine small />}
      <Card>
        <MethodSelect
          value={method}
          onChange={setMethod}
          offers={methodsFor({})}
          error={tried && method === undefined ? translate('SelectPayment') : undefined}
        />
        <AmountField
          tx="EnterAmount"
          value={amount}
          onChange={setAmount}
          hint={notes.map((note) => translate(note)).join('\n')}
        />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  balance: { gap: space.xs, padding: space.xl },
  ground: { borderRadius: radius.l },
});
