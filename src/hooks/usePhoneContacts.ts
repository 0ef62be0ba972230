import { useState } from 'react';

import { openAppSettings, readContacts, requestContacts } from '#/platform/contacts';
import { extractExceptionMessage } from '#/utils/messages';
import { contactParser, type PhoneContactEntry } from '#/utils/phoneBook';
import { useAsk } from './useAsk';
import { useOnOpen } from './useOnOpen';
import { useText } from './useText';

/**
 * Returns the mobile numbers among the phone's contacts, or undefined until they are read. `leave` is
 * called when the user does not allow the app to read them.
 */
export function usePhoneContacts(leave: () => void) {
  const translate = useText();
  const ask = useAsk();
  const [contacts, setContacts] = useState<PhoneContactEntry[]>();

  const read = async (): Promise<void> => {
    let text: string | undefined;
    let canAskAgain = true;
    try {
      const access = await requestContacts();
      if (access.granted) return setContacts(contactParser(await readContacts()));
      canAskAgain = access.canAskAgain;
    } catch (failure) {
      text = extractExceptionMessage(failure);
    }

    const pressed = await ask({
      kind: 'error',
      title: translate('Error'),
      text: text ?? translate('GrantContactPermission'),
      buttons: [translate(canAskAgain ? 'Retry' : 'GoToSettings'), translate('Cancel')],
    });
    if (pressed === 0 && canAskAgain) return read();
    leave();
    if (pressed === 0) await openAppSettings();
  };
  useOnOpen(() => void read());

  return contacts;
}
