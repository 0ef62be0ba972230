import type { StoreLocation } from '#/api/informationApi';

/**
 * Returns the link that opens an outlet in the phone's maps app. Without coordinates, the app searches for the
 * address.
 */
export function mapLink(
  { latitude = 0, longitude = 0, fullAddress = '' }: StoreLocation,
  osType: 'android' | 'ios',
) {
  // An address may hold "#" and "&", which would end the query.
  const address = encodeURIComponent(fullAddress).replaceAll('%2C', ',');
  return `${osType === 'ios' ? 'maps' : 'geo'}:${latitude},${longitude}?q=${address}`;
}
