import type { SimSerialRecord } from '#/api/ekycApi';

/** A SIM card, either new or already active in a phone. */
export interface SimCard {
  pack: SimSerialRecord;
  isActive?: boolean;
  /** The bank account to which the price was refunded. */
  refundedTo?: string;
  /** The card's serial has been checked. Documents can be sent only after that. */
  isHeld?: boolean;
  /** How many identity cards were checked for the SIM card. */
  idChecks: number;
  /** The keys of the pictures that were sent for the SIM card. */
  documents: Set<string>;
}

const single = (idorder: string, msisdn: string, prodCode: string, source = 'KESTREL') => ({
  idorder,
  msisdn,
  prodCode,
  prodType: 'SINGLE',
  source,
});

const packs: SimSerialRecord[] = [
  single('896019260000000011', '60171110011', 'ORVIA35'),
  {
    idorder: '896019260000000029',
    msisdn: null,
    msisdnList: [
      { msisdn: '60171110021', iccid: '896019260000000029', lineorder: '1' },
      { msisdn: '60171110022', iccid: '896019260000000037', lineorder: '2' },
      { msisdn: '60171110023', iccid: '896019260000000045', lineorder: '3' },
    ],
    prodCode: 'FAM50',
    prodType: 'FAMILY',
    source: 'KESTREL',
  },
  single('896019260000000052', '60171110031', 'LECTRA35'),
  single('896019260000000060', '60171110041', 'ORVIA35', 'ORVIASYS'),
];
const active = single('896019260000000078', '60139876543', 'ORVIA35');

export const simCards = () =>
  new Map<string, SimCard>(
    [...packs, active].map((pack) => [
      pack.idorder,
      { pack, isActive: pack === active, idChecks: 0, documents: new Set() },
    ]),
  );

/** Numbers of identity cards that the registration department has blocked. */
export const blacklisted = ['800101011234'];

export const countries = [
  ['MY', 'Malaysia'],
  ['AU', 'Australia'],
  ['BD', 'Bangladesh'],
  ['BN', 'Brunei'],
  ['CN', 'China'],
  ['IN', 'India'],
  ['ID', 'Indonesia'],
  ['JP', 'Japan'],
  ['MM', 'Myanmar'],
  ['NP', 'Nepal'],
  ['PK', 'Pakistan'],
  ['PH', 'Philippines'],
  ['SG', 'Singapore'],
  ['TH', 'Thailand'],
  ['GB', 'United Kingdom'],
  ['US', 'United States'],
  ['VN', 'Vietnam'],
].map(([value, label]) => ({ value: value!, label: label! }));

export const universities = [
  { idstate: 1, statename: 'Johor', names: ['Tanjung Senibong University', 'Muar College'] },
  { idstate: 2, statename: 'Penang', names: ['Bukit Bendera University'] },
  {
    idstate: 3,
    statename: 'Selangor',
    names: ['Lembah Klang University', 'Subang College of Arts', 'Sepang Polytechnic'],
  },
];
