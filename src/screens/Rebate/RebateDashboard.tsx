import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { rebateApi } from '#/api/rebateApi';
import { Button } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { FormSheet } from '#/components/dialogs/FormSheet';
import { TextField } from '#/components/fields/TextField';
import { GoBackArrowGradientPenjana } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { colors, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnChange } from '#/hooks/useOnChange';
import { useRecord } from '#/hooks/useRecord';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { identityCard, ownLine, userPicture } from '#/store/selectors';
import { made, Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { subscriberOf } from '#/utils/lineView';
import { hasCode } from '#/utils/values';
import { FreeDataCard } from './FreeDataCard';
import { redeemed } from './redeemed';

/** For users with the rebate: redeems the free data of the day, and ends the package. */
export function RebateDashboard() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const ic_no = useAppSelector(identityCard);
  const access_token = useAppSelector((state) => state.auth.token?.accessToken);
  const line = useAppSelector(ownLine);
  const avatar = useAppSelector(userPicture);
  const [asksReason, setAsksReason] = useState(false);
  const [reason, setReason] = useState('');

  const { record, loading, reload } = useRecord(async () => {
    const { code, data } = await rebateApi.checkFreeBalance({ ic_no, access_token });
    return { balance: hasCode(code, 16051) ? data?.data : undefined };
  });
  const balance = record?.balance;
  // When a push message has started the app, the identity card's number arrives later.
  useOnChange(ic_no, () => record && void reload());

  const [redeem, redeeming] = useTask(
    async () => {
      const said = await redeemed(rebateApi.redeemData2GB({ ic_no }));
      void reload();
      await succeed(said, 'Back');
    },
    { reload },
  );

  const [terminate, terminating] = useTask(
    async () => {
      const msisdn = line?.msisdn;
      const { data } = await made(
        rebateApi.terminateSubscriber({ ic_no, msisdn, reason: reason.trim() }),
        ({ code, status }) => hasCode(code, 16025) && status,
        ({ data }) => new Refusal(data?.RespData?.message),
      );
      setReason('');
      await succeed({ words: data?.RespData?.ResponseDescription ?? '' }, 'Back');
      // After a message, the dashboard may not lie below this page, and then it closes nothing.
      router.open('Dashboard');
      router.leave('rebate');
    },
    { reload },
  );

  const askToRedeem = async () => {
    const pressed = await ask({
      title: translate('RedeemNow'),
      text: translate('JaringanPrihatinRedeemedMessage1'),
      buttons: [translate('No'), translate('Yes')],
    });
    if (pressed === 1) await redeem();
  };
  const askToTerminate = async () => {
    const pressed = await ask({
      kind: 'warning',
      title: translate('JaringanPrihatinTerminate'),
      text: translate('JaringanPrihatinTerminateMessage'),
      buttons: [translate('No'), translate('Yes')],
    });
    if (pressed === 1) setAsksReason(true);
  };
  const dropReason = () => {
    setAsksReason(false);
    setReason('');
  };
  const submit = () => {
    setAsksReason(false);
    void terminate();
  };

  return (
    <Screen
      header={
        <GoBackArrowGradientPenjana
          tx="JaringanPrihatin"
          topLeftIcon={avatar ? { image: avatar } : undefined}
          topLeftIconOnPress={() => router.open('Prof')}
          topLeftText={subscriberOf(line).name?.toUpperCase()}
        />
      }
      busy={loading || redeeming || terminating}
      footer={<Button tx="JaringanPrihatinRedeemed" icon="gift" onPress={askToRedeem} />}
    >
      {(balance?.freeDataBalance || balance?.freeDataExpiry) && <FreeDataCard balance={balance} />}
      <Card>
        <Row
          icon="activity"
          title={translate('JaringanPrihatinRedeemedHistory')}
          onPress={() => router.open('PenjanaRedeemHistory')}
        />
        <Row
          icon="close"
          color={colors.danger}
          title={translate('JaringanPrihatinTermination')}
          onPress={askToTerminate}
        />
      </Card>
      <FormSheet
        open={asksReason}
        title={translate('JaringanPrihatinTerminate')}
        onClose={dropReason}
        footer={
          <View style={styles.buttons}>
            <Button tx="Back" onPress={dropReason} style={styles.button} />
            <Button tx="Submit" preset="secondary" onPress={submit} style={styles.button} />
          </View>
        }
      >
        <TextField
          placeholder="Reason"
          multiline
          numberOfLines={8}
          value={reason}
          onChangeText={setReason}
        />
      </FormSheet>
    </Screen>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.s },
  button: { flex: 1 },
});
