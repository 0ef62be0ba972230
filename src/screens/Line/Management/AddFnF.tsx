import { useState } from 'react';

import { RecipientField } from '#/components/fields/RecipientField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { RoundButton } from '#/components/RoundButton';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useStoreRequest } from '#/hooks/useStoreRequest';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { addFnFRequest } from '#/store/actions';
import { readLine } from '#/store/readLine';
import { mainNumber } from '#/store/selectors';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { sameNumber } from '#/utils/values';

/** Registers another number as family or friend of the main line. */
export function AddFnF() {
  const translate = useText();
  const router = useRouter();
  const send = useStoreRequest();
  const msisdn = String(useAppSelector(mainNumber));
  const isAdding = useStoreBusy();
  const [number, setNumber] = useState('');

  const [add, checking] = useTask(async () => {
    if (sameNumber(number, msisdn)) {
      throw new Refusal('You are not allowed to add your own number as a family & friends number');
    }
    await readLine(number, 'profile');
    send(addFnFRequest({ fnfNo: number, msisdn }), router.back);
  });

  const submit = async () => {
    const pressed = await ask({
      title: translate('Confirm'),
      text: translate('ConfirmAddFnFSubTitle'),
      buttons: [translate('Add'), translate('Cancel')],
    });
    if (pressed === 0) void add();
  };

  return (
    <Screen
      header={<Header tx="AddFamilyAndFriend" />}
      busy={checking || isAdding}
      alerts={{ onRetry: add, successButton: 'Continue' }}
      footerGround={colors.page}
      footer={<RoundButton label="Add" icon="plus" disabled={!number} onPress={submit} />}
    >
      <RecipientField
        tx="MobileNumber"
        from="SelectPhoneContact"
        value={number}
        onChange={setNumber}
      />
    </Screen>
  );
}
