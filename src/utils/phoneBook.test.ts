import { contactParser } from './phoneBook';

const mobile = (number: string) => ({ label: 'mobile', number });
const home = (number: string) => ({ label: 'home', number });

test('mobile numbers are listed once each, by name', () => {
  const listed = contactParser([
    { givenName: 'zara', familyName: 'Aziz', phones: [mobile('012-345 6789'), home('03-1')] },
    { givenName: 'Ben', phones: [mobile('019 1'), mobile('019 2')] },
    { givenName: 'Home first', phones: [home('03-2'), mobile('017-9')] },
    { givenName: 'Again', phones: [mobile('+012 345-6789')] },
    { givenName: 'Abroad', phones: [mobile('6012 345 6789')] },
    { givenName: 'No number', phones: [] },
  ]);
  expect(listed.map(({ name, number }) => [name, number])).toEqual([
    ['Abroad ', '6012 345 6789'],
    ['Ben ', '019 1'],
    ['Ben ', '019 2'],
    ['zara Aziz', '012-345 6789'],
  ]);
});
