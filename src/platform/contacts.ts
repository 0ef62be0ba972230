import { Contact, ContactField, requestPermissionsAsync } from 'expo-contacts';
import { Linking, PermissionsAndroid, Platform } from 'react-native';

export interface PhoneContact {
  givenName?: string | null;
  middleName?: string | null;
  familyName?: string | null;
  phones?: { label?: string; number?: string }[];
}

/** Whether the app may read the contacts, and whether asking again can help. */
export async function requestContacts() {
  if (Platform.OS === 'android') {
    const { PERMISSIONS, RESULTS } = PermissionsAndroid;
    const answer = await PermissionsAndroid.request(PERMISSIONS.READ_CONTACTS!, {
      title: 'Contacts',
      message: 'This app would like to view your contacts.',
      buttonPositive: 'OK',
    });
    return { granted: answer === RESULTS.GRANTED, canAskAgain: answer !== RESULTS.NEVER_ASK_AGAIN };
  }
  const { granted, canAskAgain } = await requestPermissionsAsync();
  return { granted, canAskAgain };
}

const { GIVEN_NAME, MIDDLE_NAME, FAMILY_NAME, PHONES } = ContactField;

export const readContacts = (): Promise<PhoneContact[]> =>
  Contact.getAllDetails([GIVEN_NAME, MIDDLE_NAME, FAMILY_NAME, PHONES] as const);

/** Opens the app's own page in the phone's settings. */
export const openAppSettings = () => Linking.openSettings().catch(() => {});
