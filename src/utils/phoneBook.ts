import type { PhoneContact } from '#/platform/contacts';

/** One mobile number of a contact. */
export interface PhoneContactEntry {
  firstName: string;
  name: string;
  /** As stored on the phone. */
  number: string;
}

const isMobile = ({ label }: { label?: string }) => label === 'mobile';
const isPresent = (part: unknown) => part != null;
const key = ({ name }: PhoneContactEntry) => name.trim().toLowerCase();

/**
 * The mobile numbers among the phone's contacts, each once, sorted by name. A contact is left out when its
 * first number is not a mobile number.
 */
export function contactParser(contacts: PhoneContact[]): PhoneContactEntry[] {
  const byNumber = new Map<string, PhoneContactEntry>();
  for (const { givenName, middleName, familyName, phones } of contacts) {
    if (!phones?.[0] || !isMobile(phones[0])) continue;
    const given = [givenName, middleName].filter(isPresent).map((part) => `${part} `);
    const name = given.join('') + (familyName ?? '');
    for (const { number = '' } of phones.filter(isMobile)) {
      const digits = number.replace(/\D/g, '');
      if (!byNumber.has(digits)) byNumber.set(digits, { firstName: givenName ?? '', name, number });
    }
  }
  return [...byNumber.values()].sort((one, other) =>
    key(one) < key(other) ? -1 : key(one) > key(other) ? 1 : 0,
  );
}
