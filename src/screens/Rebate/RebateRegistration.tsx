import { useState } from 'react';

import { once } from '#/api/once';
import { rebateApi } from '#/api/rebateApi';
import { Button } from '#/components/Button';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { Select } from '#/components/fields/Select';
import { TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { Text } from '#/components/Text';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useForm } from '#/hooks/useForm';
import { listFailure, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useDocumentChoice } from '#/hooks/usePictureChoice';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { identityCard } from '#/store/selectors';
import { made, Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { hasCode, recordsIn } from '#/utils/values';
import {
  isElsewhere,
  missingProofs,
  type Registration,
  requestOf,
  type Slot,
  slotNames,
} from './proofs';
import { RebateImageTile } from './RebateImageTile';

/** Registers a line for the rebate, with pictures that prove the user's identity. */
export function RebateRegistration() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const ic_no = useAppSelector(identityCard);
  const numbers = useAppSelector((state) => state.root.lineNumbers) ?? [];
  const judge = (entered: Registration) => missingProofs(entered, translate);
  const { form, change, problems, check } = useForm<Registration>({}, judge);
  /** The picture for which the sheet is open. */
  const [slot, setSlot] = useState<Slot>();
  /** The picture that was chosen last. */
  const [latest, setLatest] = useState<Slot>();

  const states = usePagedList(async () => {
    const { code, data } = await rebateApi.statesList();
    const rows = hasCode(code, 19045) ? recordsIn(data?.data) : [];
    if (!rows.length) throw new Refusal(translate('Error500'));
    return { rows, more: false };
  });
  useListDialog(states);

  const choose = useDocumentChoice({
    keep: true,
    inline: true,
    advice: 'GrantPermissionToUpload',
  });
  const [add, adding] = useTask(
    async (place: Slot, source: 'camera' | 'library') => {
      setLatest(place);
      const { uri, base64: data } = (await choose(source)) ?? {};
      if (!uri || !data) return;
      if (isElsewhere(form, place, data)) throw new Refusal(translate('FileAlreadyExists'));
      change({ [place]: { uri, data } });
    },
    { onFailure: 'retry', exit: translate('Cancel') },
  );
  const from = (source: 'camera' | 'library') => () => void (slot && add(slot, source));

  const [send, sending] = useTask(
    async () => {
      await made(
        once(rebateApi.prihatinRegistration, requestOf(form, ic_no)),
        ({ code }) => hasCode(code, 16021),
        () => new Refusal(translate('PrihatinRebateRegistrationError')),
      );
      await succeed('JaringanPrihatinSuccess', 'Back');
      // After a message, the dashboard may not lie below this page, and then it closes nothing.
      router.open('Dashboard');
      router.leave('rebate');
    },
    { onFailure: 'retry', exit: translate('Cancel') },
  );

  const register = () => {
    if (check()) return void send();
    const lines = Object.values(judge(form)).map((problem) => `• ${problem}`);
    void ask({
      kind: 'error',
      title: translate('Error'),
      text: lines.join('\n'),
      buttons: [translate('Back')],
    });
  };

  return (
    <Screen
      header={<Header band="none" />}
      // Not for `adding`: the indicator would lie over an iPhone's photo library.
      busy={sending}
      footer={<Button tx="Register" disabled={adding} onPress={register} />}
    >
      <Text tx="JaringanPrihatinRegistration" preset="title" role="heading" />
      <TextField tx="Nric" value={ic_no ?? ''} placeholder="55XXXX-XX-XXXX" editable={false} />
      <Select
        tx="Msisdn"
        placeholder={translate('SelectMsisdn')}
        choices={numbers.map((number) => ({ value: number, label: number }))}
        value={form.msisdn}
        onChange={(msisdn) => change({ msisdn })}
        error={problems.msisdn}
      />
      {states.failed && !states.rows.length ? (
        <LoadFailed small text={listFailure(states)} onRetry={() => void states.retry()} />
      ) : (
        <Select
          tx="State"
          placeholder={translate('SelectState')}
          choices={states.rows.map(({ name }) => ({ value: name, label: name }))}
          value={form.state}
          onChange={(state) => change({ state })}
          error={problems.state}
        />
      )}
      {slotNames.map((name) => (
        <RebateImageTile
          key={name}
          slot={name}
          picture={form[name]}
          error={problems[name]}
          disabled={adding}
          busy={adding && name === latest}
          onPress={() => setSlot(name)}
        />
      ))}
      <ActionSheet
        open={!!slot}
        title={translate('UploadImage')}
        onClose={() => setSlot(undefined)}
        actions={[
          { icon: 'camera', title: translate('TakePhoto'), onPress: from('camera') },
          { icon: 'picture', title: translate('ChooseFromLibrary'), onPress: from('library') },
        ]}
      />
    </Screen>
  );
}
