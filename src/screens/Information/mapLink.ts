import type { StoreLocation } from '#/api/informationApi';

/** What the phone's maps app opens an outlet by. A link without a place looks for the address alone. */
export function mapLink(
  { latitude = 0, longitude = 0, fullAddress = '' }: StoreLocation,
  osType: 'android' | 'ios',
) {
  // An address may hold "#" and "&", which would end the query.
  const address = encodeURIComponent(fullAddress).replaceAll('%2C', ',');
  return `${osType === 'ios' ? 'maps' : 'geo'}:${latitude},${longitude}?q=${address}`;
}
