import { mapLink } from './mapLink';

const at = { _id: 1, latitude: 3.1, longitude: '101.6' };

test.each([
  ['12 Jalan Satu, Taman Dua', 'android', 'geo:3.1,101.6?q=12%20Jalan%20Satu,%20Taman%20Dua'],
  ['Lot #3 & 4, Jalan P9', 'ios', 'maps:3.1,101.6?q=Lot%20%233%20%26%204,%20Jalan%20P9'],
] as const)('the map finds %p on %s', (fullAddress, osType, link) =>
  expect(mapLink({ ...at, fullAddress }, osType)).toBe(link),
);
