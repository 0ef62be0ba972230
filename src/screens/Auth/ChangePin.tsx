import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { once } from '#/api/once';
import { pinApi } from '#/api/pinApi';
import { Button } from '#/components/Button';
import { PinCodeInput } from '#/components/fields/PinCodeInput';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useStoreRequest } from '#/hooks/useStoreRequest';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { pinUpdate } from '#/store/actions';
import { granted, Refusal, refuse } from '#/utils/answers';
import { isDead } from './codeRefusals';
import { Pin } from './Pin';
import { TacRow, useTac } from './TacRow';

const fields = [
  ['current', 'ChangePINOld'],
  ['next', 'ChangePINNew'],
  ['repeated', 'ChangePINConfirm'],
] as const;

/** Changes the transaction PIN. A user without one sets the first. */
export function ChangePin() {
  const hasPin = useAppSelector((state) => state.auth.login?.user.has_pin);
  // Setting the PIN changes `has_pin` while the page is open.
  const [isFirst] = useState(hasPin === false);
  return isFirst ? <Pin /> : <NewPin />;
}

/** Replaces the PIN, with the current one and a TAC as proof. */
function NewPin() {
  const router = useRouter();
  const translate = useText();
  const send = useStoreRequest();
  const busy = useStoreBusy();
  const tac = useTac();
  const [pins, setPins] = useState({ current: '', next: '', repeated: '' });
  const { current, next, repeated } = pins;
  /** The TAC that the service has accepted. It takes each TAC only once, but the PINs may need a correction. */
  const accepted = useRef('');

  const [proceed, checking] = useTask(async () => {
    if (next !== repeated) throw new Refusal(translate('PinNotTally'));
    if (next === current) throw new Refusal(translate('ChangePINOldNewEqual'));
    if (!tac.hash) throw new Refusal(translate('CodeNotSent'));
    const code = `${tac.hash} ${tac.tac}`;
    if (accepted.current !== code) {
      const answer = await once(pinApi.pinverifyTAC, { hash: tac.hash, otp: tac.tac });
      if (isDead(answer.message)) tac.expire();
      refuse(answer.message, { 7039: { words: 'Wrong OTP' } });
      granted(answer, 7072);
      accepted.current = code;
    }
    send(pinUpdate({ newPinCode: next, oldPinCode: current, hash: tac.hash }), router.back);
  });

  return (
    <Screen
      background={colors.surface}
      header={<Header tx="ChangePIN" />}
      busy={busy || checking}
      footer={
        <Button
          tx="Proceed"
          icon="arrowRight"
          disabled={!current || !next || !repeated || !tac.tac}
          onPress={() => void proceed()}
        />
      }
    >
      <View style={styles.panel}>
        {fields.map(([name, tx]) => (
          <View key={name} style={styles.field}>
            <Text tx={tx} preset="label" color={colors.onNavySoft} center />
            <PinCodeInput
              cellCount={6}
              enableMask
              label={translate(tx)}
              onFullfill={(pin) => setPins({ ...pins, [name]: pin })}
            />
          </View>
        ))}
      </View>
      <TacRow {...tac} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: space.xl,
    paddingVertical: space.xl,
    borderRadius: radius.l,
    backgroundColor: colors.navy,
  },
  field: { gap: space.s },
});
