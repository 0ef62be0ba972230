import { AppConfig } from '#/config/appConfig';
import type { PhoneContact } from './contacts';

/**
 * A browser knows no contacts, so the stand-in back end lends some. Whoever wants to see what a
 * refusal does sets `contacts` to "denied" in the page's local storage.
 */
export const requestContacts = async () => ({
  granted: localStorage.getItem('contacts') !== 'denied',
  canAskAgain: true,
});

export const readContacts = async (): Promise<PhoneContact[]> =>
  (await fetch(`${AppConfig.apiUrl}contacts`)).json();

export async function openAppSettings() {}
