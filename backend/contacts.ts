import type { PhoneContact } from '#/platform/contacts';

const mobile = (number: string) => ({ label: 'mobile', number });

/** Contacts for the app in a browser, which has no address book. */
export const contacts: PhoneContact[] = [
  { givenName: 'Daniel', familyName: 'Lim', phones: [mobile('+60 11-2223 344')] },
  { givenName: 'Kumar', familyName: 'Rajan', phones: [mobile('016-555 0001')] },
  { givenName: 'Ibu', phones: [mobile('019 888 7777')] },
  { givenName: 'Nurul', middleName: 'Huda', familyName: 'Ismail', phones: [mobile('60123009988')] },
  { givenName: 'Office', phones: [{ label: 'work', number: '03-2288 1000' }] },
];
