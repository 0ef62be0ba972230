import type { MarketAddress, NewAddress, PlaceId } from '#/api/market';
import { postcodeOf } from './marketView';

/** An address in a form. */
export interface AddressEntry {
  address: string;
  provinceId: PlaceId;
  provinceName: string;
  cityId: PlaceId;
  cityName: string;
  postalCode: string;
  /** Digits only, with the country code. */
  phone: string;
  /** Orders go to this address. Undefined when the form does not ask for it. */
  main?: boolean;
}

export const emptyEntry: AddressEntry = {
  address: '',
  provinceId: '',
  provinceName: '',
  cityId: '',
  cityName: '',
  postalCode: '',
  phone: '',
};

export const entryOf = (record: Partial<MarketAddress>): AddressEntry => ({
  address: record.address ?? '',
  provinceId: record.provinceId ?? '',
  provinceName: record.provinceName ?? '',
  cityId: record.cityId ?? '',
  cityName: record.cityName ?? '',
  postalCode: postcodeOf(record),
  phone: String(record.phone ?? '').replace(/\D/g, ''),
  main: !!record.main,
});

/** The fields that must be filled in, with their names in the app. */
const required = {
  address: 'Address',
  provinceId: 'State',
  cityId: 'City',
  postalCode: 'Zip Code',
  phone: 'Phone',
} as const;
export type RequiredField = keyof typeof required;

/** The names of the fields that are still empty, by field. */
export const missingIn = (entry: AddressEntry): Partial<Record<RequiredField, string>> =>
  Object.fromEntries(Object.entries(required).filter(([field]) => !entry[field as RequiredField]));

/** The text key of what is wrong with the address. Undefined when it can be sent. */
export const problemOf = (entry: AddressEntry) => {
  if (Object.keys(missingIn(entry)).length) return 'FillUpAllFields';
  return entry.postalCode.trim().length === 5 ? undefined : 'InvalidZipcode';
};

export const toAdd = (entry: AddressEntry): NewAddress => ({
  ...entry,
  lat: 2,
  lng: 2,
  countryCode: entry.phone.slice(0, 2) || '60',
});

/** A change leaves the default address as it is, so `main` is not sent. The postcode is sent as a number. */
export const toChange = ({ main: _, ...entry }: AddressEntry, record: MarketAddress) => ({
  ...entry,
  addressId: record._id,
  lat: record.lat,
  lng: record.lng,
  postalCode: Number.parseInt(entry.postalCode, 10),
  countryCode: '60',
  headQuarter: record.headQuarter,
});
