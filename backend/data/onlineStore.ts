/** The real records, too, have fields that the app does not know. An order must have them all the same. */
const product = (proddesc: string, amount: number) => ({ proddesc, amount, remark: null });

export const kestrelPlans = [
  product('Kestrel 39', 39),
  product('Kestrel 59 Plus', 59),
  product('Kestrel 99', 99),
];
export const esimKestrelPlans = [product('Kestrel eSIM 59', 59), product('Kestrel eSIM 99', 99)];
export const storeWelcomeDeals = [
  product('Welcome Deal 10GB', 9.9),
  product('Welcome Deal 30GB', 30),
];
export const esimPrepaidPlans = [product('Orvia eSIM 15GB', 15), product('Orvia eSIM 35GB', 35)];
export const reloads = [5, 10, 30, 50].map((amount) => product(`Reload RM${amount}`, amount));

/** The price of the SIM pack or the eSIM in a prepaid order. */
export const packPrice = 10;

const numbers = (first: number) =>
  Array.from({ length: 8 }, (_, at) => ({ msisdn: `60${first + at * 1379}` }));
export const newNumbers = { OP: numbers(112640185), PP: numbers(123908214) };

export const esimDevices = [
  'Apple iPhone 15',
  'Apple iPhone 14',
  'Google Pixel 8',
  'Samsung Galaxy S24',
  'Samsung Galaxy Z Flip5',
];

export const states = [
  ['JHR', 'Johor'],
  ['KDH', 'Kedah'],
  ['KTN', 'Kelantan'],
  ['KUL', 'Kuala Lumpur'],
  ['MLK', 'Melaka'],
  ['NSN', 'Negeri Sembilan'],
  ['PHG', 'Pahang'],
  ['PNG', 'Penang'],
  ['PRK', 'Perak'],
  ['SBH', 'Sabah'],
  ['SWK', 'Sarawak'],
  ['SGR', 'Selangor'],
].map(([StateCode, name]) => ({ StateCode: StateCode!, name: name! }));
