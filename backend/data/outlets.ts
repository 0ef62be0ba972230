/*
 * Turns one table of 27 towns into two lists of outlets, one for each `storeType`. Both are made
 * once, when the module loads, and hold separate objects for the same town. Care centres are in
 * all the towns, dealers only in the 14 from Seremban to Kuantan, which `slice(8, 22)` cuts out by
 * position. Another `storeType` finds undefined in `outletsOf`.
 */
import type { StoreLocation } from '#/api/informationApi';

/**
 * Latitude comes before longitude. As both are plain numbers, the compiler can't notice a swap.
 */
type Place = [branch: string, address: string, latitude: number, longitude: number];

/**
 * The order matters: a town put in before Kuantan changes which towns the dealers get.
 */
const towns: Place[] = [
  ['Kuala Lumpur Sentral', 'Lot 12, Level 2, Jalan Stesen, 50470 Kuala Lumpur', 3.134, 101.686],
  ['Bukit Bintang', '88 Jalan Bukit Bintang, 55100 Kuala Lumpur', 3.146, 101.711],
  ['Petaling Jaya', '14 Jalan 52/2, Seksyen 52, 46200 Petaling Jaya, Selangor', 3.102, 101.645],
  ['Subang Jaya', 'G-07, Jalan SS 15/8, 47500 Subang Jaya, Selangor', 3.076, 101.588],
  ['Shah Alam', '3 Persiaran Perbandaran, Seksyen 14, 40000 Shah Alam', 3.073, 101.518],
  ['Klang', '61 Jalan Tengku Kelana, 41000 Klang, Selangor', 3.042, 101.446],
  ['Kajang', '9 Jalan Raja Harun, 43000 Kajang, Selangor', 2.993, 101.787],
  ['Putrajaya', 'Unit #1-03, Jalan P9, Presint 9, 62250 Putrajaya', 2.944, 101.682],
  ['Seremban', '27 Jalan Dato Bandar Tunggal, 70000 Seremban', 2.726, 101.938],
  ['Melaka', '5 Jalan Merdeka, Taman Melaka Raya, 75000 Melaka', 2.189, 102.251],
  ['Johor Bahru', '102 Jalan Wong Ah Fook, 80000 Johor Bahru', 1.457, 103.764],
  ['Batu Pahat', '18 Jalan Rahmat, 83000 Batu Pahat, Johor', 1.851, 102.931],
  ['Kluang', '44 Jalan Dato Captain Ahmad, 86000 Kluang, Johor', 2.032, 103.318],
  ['Ipoh', '31 Jalan Sultan Idris Shah, 30000 Ipoh, Perak', 4.597, 101.082],
  ['Taiping', '7 Jalan Kota, 34000 Taiping, Perak', 4.85, 100.739],
  ['George Town', '120 Jalan Penang, 10000 George Town, Pulau Pinang', 5.42, 100.331],
  ['Butterworth', '15 Jalan Bagan Luar, 12000 Butterworth, Pulau Pinang', 5.395, 100.369],
  ['Alor Setar', '52 Jalan Tunku Ibrahim, 05000 Alor Setar, Kedah', 6.12, 100.367],
  ['Kangar', '8 Jalan Bukit Lagi, 01000 Kangar, Perlis', 6.441, 100.198],
  ['Kota Bharu', '23 Jalan Kebun Sultan, 15350 Kota Bharu, Kelantan', 6.128, 102.241],
  ['Kuala Terengganu', '66 Jalan Sultan Ismail, 20200 Kuala Terengganu', 5.331, 103.138],
  ['Kuantan', '39 Jalan Mahkota, 25000 Kuantan, Pahang', 3.808, 103.327],
  ['Temerloh', '11 Jalan Tengku Bakar, 28000 Temerloh, Pahang', 3.449, 102.417],
  ['Kota Kinabalu', '2 Jalan Pantai, 88000 Kota Kinabalu, Sabah', 5.983, 116.073],
  ['Sandakan', '17 Jalan Tiga, 90000 Sandakan, Sabah', 5.84, 118.118],
  ['Kuching', '70 Jalan Padungan, 93100 Kuching, Sarawak', 1.557, 110.352],
  ['Miri', '29 Jalan Nakhoda Gampar, 98000 Miri, Sarawak', 4.394, 113.986],
];

/**
 * Ids and phone numbers follow the position in the given list, not in `towns`. Seremban is number
 * 9 with 03-555 1256 as a care centre, but number 1 with 03-555 1200 as a dealer, so an `_id` is
 * unique only within its own list.
 */
const outlets = (name: (town: string) => string, places: Place[]): StoreLocation[] =>
  places.map(([town, fullAddress, latitude, longitude], at) => ({
    _id: at + 1,
    branch: name(town),
    fullAddress,
    contact: `03-555 ${String(1200 + at * 7)}`,
    latitude,
    longitude,
  }));

/** The outlets by `storeType`: 1 for care centres, 2 for the stores of dealers. */
export const outletsOf: Record<number, StoreLocation[]> = {
  1: outlets((town) => `TARVO ${town}`, towns),
  2: outlets((town) => `${town} Telecentre`, towns.slice(8, 22)),
};
