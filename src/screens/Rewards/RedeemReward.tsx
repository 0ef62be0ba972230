/*
 * Settles on one number, checks it with `findLine`, and gives it to the caller through `onBack`
 * before it leaves. The switch decides which of two sources counts: a line of the user's own, or
 * the number typed in the field. Each source has its own state, so switching over and back loses
 * neither. The number itself is worked out on each render, and the footer's button stays disabled
 * while there is none.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RewardVoucher } from '#/api/rewardVoucher';
import { Button } from '#/components/Button';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { RecipientField } from '#/components/fields/RecipientField';
import { SideSwitch } from '#/components/fields/SideSwitch';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { NoLine } from '#/components/lists/NoLine';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { findLine } from '#/hooks/findLine';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { areLinesKnown } from '#/store/selectors';

interface Params {
  selectedContent: RewardVoucher;
  onBack: (chosen: { msisdn: string }) => void;
}

/** Asks which number gets a voucher: one of the user's lines, or any other number. */
export function RedeemReward() {
  const { selectedContent, onBack } = useParams<Params>();
  const router = useRouter();
  const translate = useText();
  const entries = useAppSelector((state) => state.root.lineNumberProfile);
  // An entry without a `status` or without `data` gives an empty array, which `flatMap` drops, so
  // it leaves no gap among the choices.
  const lines = entries.flatMap(({ status, data }) => (status && data ? data.msisdn : []));
  const [forMe, setForMe] = useState(true);
  const [picked, setPicked] = useState<string>();
  const [other, setOther] = useState('');
  // The first line is selected once all are known. Otherwise the choice could change under the user's hands.
  const isKnown = useAppSelector(areLinesKnown);
  // With the lines `['60111', '60122']` and nothing picked, this is `undefined` until `isKnown`,
  // then '60111'. A pick wins over both.
  const msisdn = forMe ? (picked ?? (isKnown ? lines[0] : undefined)) : other;

  const [submit, busy] = useTask(
    async () => {
      // The `!` holds because the button is disabled without a number. If this check rejects,
      // neither step below runs, so the caller gets no number and the user stays here.
      await findLine(msisdn!, translate('FailedToRetrieveSubscriberProfileNoMsisdn'));
      onBack?.({ msisdn: msisdn! });
      router.back();
    },
    { reads: true, onFailure: 'retry' },
  );

  return (
    <Screen
      header={<Header title={selectedContent?.merchantname} band="none" />}
      busy={busy}
      footer={<Button tx="RedeemNow" disabled={!msisdn} onPress={() => void submit()} />}
    >
      <View style={styles.switch}>
        <SideSwitch
          forMe={forMe}
          onChange={setForMe}
          disabled={selectedContent?.transfertoown === 'LINEMGT'}
        />
      </View>
      {forMe && !lines.length ? (
        <NoLine />
      ) : forMe ? (
        <View style={styles.part}>
          <Text tx="LineAccount" preset="label" />
          <ChoiceGrid
            label={translate('LineAccount')}
            columns={1}
            options={lines.map((line) => ({ value: line, label: line }))}
            value={msisdn}
            onChange={setPicked}
          />
        </View>
      ) : (
        <View style={styles.part}>
          <RecipientField value={other} onChange={setOther} from="SelectPhoneContact" />
          <Text tx="OnlyValid" preset="small" />
        </View>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  switch: { width: '36%', minWidth: 140, alignSelf: 'center' },
  part: { gap: space.s },
});
