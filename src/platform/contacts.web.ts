import { AppConfig } from '#/config/appConfig';
import type { PhoneContact } from './contacts';

/**
 * A browser has no contacts, so the stand-in back end provides some. To test a refusal, set `contacts` to
 * "denied" in the page's local storage.
 */
export const requestContacts = async () => ({
  granted: localStorage.getItem('contacts') !== 'denied',
  canAskAgain: true,
});

export const readContacts = async (): Promise<PhoneContact[]> =>
  (await fetch(`${AppConfig.apiUrl}contacts`)).json();

export async function openAppSettings() {}
