/*
 * Derives the states, the cities and their ids from one table. The ids come from positions in that
 * table, so inserting or reordering rows changes which place an id means.
 */
import type { City, Province } from '#/api/market';

/** The cities with delivery, by state. Some cities are listed twice, as in the real markets. */
const places: Record<string, string[]> = {
  JOHOR: ['JOHOR BAHRU', 'BATU PAHAT', 'MUAR', 'JOHOR BAHRU'],
  KEDAH: ['ALOR SETAR', 'SUNGAI PETANI', 'LANGKAWI'],
  KELANTAN: ['KOTA BHARU', 'MACHANG'],
  MELAKA: ['MELAKA', 'ALOR GAJAH'],
  'NEGERI SEMBILAN': ['SEREMBAN', 'PORT DICKSON'],
  PAHANG: ['KUANTAN', 'TEMERLOH', 'CAMERON HIGHLANDS'],
  PERAK: ['IPOH', 'TAIPING', 'TELUK INTAN'],
  PERLIS: ['KANGAR'],
  'PULAU PINANG': ['GEORGE TOWN', 'BUTTERWORTH', 'BAYAN LEPAS'],
  SABAH: ['KOTA KINABALU', 'SANDAKAN', 'TAWAU'],
  SARAWAK: ['KUCHING', 'MIRI', 'SIBU'],
  SELANGOR: ['PETALING JAYA', 'SHAH ALAM', 'KLANG', 'SUBANG JAYA', 'PETALING JAYA'],
  TERENGGANU: ['KUALA TERENGGANU', 'KEMAMAN'],
  'WILAYAH PERSEKUTUAN (KUALA LUMPUR)': ['KUALA LUMPUR'],
  'WILAYAH PERSEKUTUAN (LABUAN)': ['LABUAN'],
  'WILAYAH PERSEKUTUAN (PUTRAJAYA)': ['PUTRAJAYA'],
};

/**
 * JOHOR gets 1, KEDAH 2, and so on in the order of the table.
 */
export const provinces: Province[] = Object.keys(places).map((provinceName, at) => ({
  provinceId: at + 1,
  provinceName,
}));

export function citiesOf(provinceId: unknown): City[] {
  const province = provinces.find((one) => one.provinceId === provinceId);
  // KEDAH, with id 2, has the cities 201 to 203. A city listed twice gets two ids: JOHOR BAHRU is
  // both 101 and 104. An unknown province gives an empty list.
  return (places[province?.provinceName ?? ''] ?? []).map((cityName, at) => ({
    cityId: Number(provinceId) * 100 + at + 1,
    cityName,
  }));
}
